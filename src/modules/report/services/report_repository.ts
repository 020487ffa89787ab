/*
 * Reads the report reasons from the back end.
 */
import { Repository } from '@/services/repository/repository'
import { ReportModel } from '../models/report_model'

export class ReportRepository extends Repository {
  /**
   * An arrow property, so it keeps `this` when it is handed bare to Remote.
   */
  getReportCategory = () => this.list('report-category', ReportModel)
}

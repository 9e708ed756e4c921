/*
 * Grades a demand in three steps; Off is 0, hence the default.
 */
namespace Vell.Server;

enum UpdateDemand { Off, Optional, Forced }

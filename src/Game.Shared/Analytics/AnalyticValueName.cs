/*
 * Member names go out as event text through nameof, so renaming one changes what is reported.
 */
namespace Common.Analytics;

public enum AnalyticValueName { TInGame, FNormal, FSpike, FPercent, Session, Retention }

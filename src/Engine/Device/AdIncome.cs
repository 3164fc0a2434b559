namespace Fennoway.Engine;

/// What one advertisement has earned.
public sealed record AdIncome(string Network, string Mediation, double Amount, string Currency, IReadOnlyDictionary<string, string> More);

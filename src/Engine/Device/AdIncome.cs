namespace Fennoway.Engine;

/// <summary>What one advertisement has earned.</summary>
public sealed record AdIncome(string Network, string Mediation, double Amount, string Currency, IReadOnlyDictionary<string, string> More);

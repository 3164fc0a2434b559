using Fennoway.Benchmarks;

// Words on the command line choose the lines that hold one of them.
var chosen = Bars.All.Where(b => args.Length == 0 || args.Any(a => b.What.Contains(a, StringComparison.OrdinalIgnoreCase))).ToList();
Console.WriteLine($"{"",-56}{"measured",16}   to reach");
foreach (var bar in chosen)
{
    var measured = bar.Measure();
    Console.WriteLine($"{bar.What,-56}{$"{measured:0.##} {bar.Reach.Unit}",16}   {bar.Reach}{(bar.Reach.Holds(measured) ? "" : "   MISSED")}");
}

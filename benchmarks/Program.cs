using Fennoway.Benchmarks;

// Some figures are those of a program of their own.
switch (args)
{
    case [Walk.Word, var folder, var width, var height]:
        Apart.Play(folder, width, height, () => Walk.MeasureAsync(folder));
        return 0;
    case [Rest.Word, var folder, var width, var height]:
        Apart.Play(folder, width, height, Rest.MeasureAsync);
        return 0;
    case [Evening.Word]:
        Apart.Tell(Evening.Play());
        return 0;
}

// Words on the command line choose the lines that hold one of them.
var chosen = Bars.All.Where(b => args.Length == 0 || args.Any(a => b.What.Contains(a, StringComparison.OrdinalIgnoreCase))).ToList();
var widest = chosen.Select(b => b.What.Length).DefaultIfEmpty().Max();
var lines = new List<string>();
var missed = 0;
foreach (var bar in chosen)
{
    Console.Error.WriteLine($"measuring {bar.What}");
    var measured = bar.Measure();
    var holds = bar.Reach.Holds(measured);
    if (!holds) missed++;
    lines.Add($"{bar.What.PadRight(widest)}{$"{measured:0.##} {bar.Reach.Unit}",18}   {bar.Reach}{(holds ? "" : "   MISSED")}");
}
Console.WriteLine($"\n{"".PadRight(widest)}{"measured",18}   to reach");
lines.ForEach(Console.WriteLine);
return missed == 0 ? 0 : 1;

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
var figures = chosen.ToDictionary(b => b, Measure);
// What else the machine does makes all slower: a bar is missed when its line misses it again after the others.
foreach (var bar in chosen.Where(IsMissed).ToList()) figures[bar] = Measure(bar);
Console.WriteLine($"\n{"".PadRight(widest)}{"measured",18}   to reach");
foreach (var bar in chosen)
    Console.WriteLine($"{bar.What.PadRight(widest)}{$"{figures[bar]:0.##} {bar.Reach.Unit}",18}   {bar.Reach}{(IsMissed(bar) ? "   MISSED" : "")}");
return chosen.Exists(IsMissed) ? 1 : 0;

bool IsMissed(Bar bar) => !bar.Reach.Holds(figures[bar]);

static double Measure(Bar bar)
{
    Console.Error.WriteLine($"measuring {bar.What}");
    return bar.Measure();
}

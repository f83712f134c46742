using Benchmarks;

// Each runs by its name and returns its figure, which is the last line printed.
var benchmarks = new SortedDictionary<string, Func<string>>
{
    ["transforms"] = Transforms.Run,
};

if (args is [var name] && benchmarks.TryGetValue(name, out var run))
{
    Console.WriteLine(run());
    return 0;
}

Console.WriteLine("dotnet run -c Release --project benchmarks -- NAME");
foreach (var known in benchmarks.Keys)
    Console.WriteLine($"  {known}");
return args.Length == 0 ? 0 : 1;

/*
 * Runs the benchmark whose Name equals the first argument, case included; without a match it
 * prints the list, with code 1 for an unknown name.
 */
using Benchmarks;

var name = args.FirstOrDefault();
var benchmark = BenchmarkList.All.FirstOrDefault(benchmark => benchmark.Name == name);
if (benchmark is null)
{
    if (name is not null)
        Console.WriteLine($"There is no benchmark \"{name}\".");
    Console.WriteLine("dotnet run -c Release --project benchmarks -- NAME");
    foreach (var known in BenchmarkList.All)
        Console.WriteLine($"  {known.Name,-12} {known.Summary}");
    return name is null ? 0 : 1;
}

benchmark.Run();
// Run returns nothing, so a failed check reaches the caller only through this code.
return Environment.ExitCode;

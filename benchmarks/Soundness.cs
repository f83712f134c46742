namespace Benchmarks;

/// <summary>A figure counts only if the thing that was measured has worked.</summary>
public static class Soundness
{
    /// <summary>Says what is wrong, and lets the benchmark go on to end with code 1.</summary>
    public static void Check(bool isSound, string fault)
    {
        if (isSound)
            return;
        Console.WriteLine($"Unsound: {fault}.");
        Environment.ExitCode = 1;
    }
}

using System.Diagnostics;
using System.Globalization;
using Stage.Drawing;
using tricks.vesk;
using zyv.core;
using zyv.core.data;

namespace Benchmarks.client;

/// <summary>Part of every start: finding all messages and commands. It happens once, so there is one cold run to measure.</summary>
public sealed class TypeRegistration : IBenchmark
{
    public string Name => "registration";
    public string Summary => "making messages and commands known at the start of the program";

    public void Run()
    {
        var started = Stopwatch.GetTimestamp();
        ReflectionTypeInitializer.Initialize();
        Print($"messages and identifiers among {ReflectionTypeInitializer.Types.Count} classes", started);

        started = Stopwatch.GetTimestamp();
        TricksStartUp.Run();
        Print("attributes, archetypes and entity kinds", started);

        started = Stopwatch.GetTimestamp();
        using var host = new HeadlessHost();
        Print("commands, and a host for them", started);
        // Without a class of the client in use, its assembly would not be part of this program.
        Finder.ClearCache();
    }

    private static void Print(string what, long started) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what}: {Stopwatch.GetElapsedTime(started).TotalMilliseconds:0.0} ms"));
}

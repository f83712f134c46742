/*
 * Measures the loading of texts in child processes that run this same benchmark. The parent writes
 * a language file to a temporary folder, starts the children one after the other and names the
 * folder in an environment variable. A child that finds the variable loads the texts, checks them
 * and prints two numbers, which the parent parses and sums up. A child's failure reaches the
 * parent as an exit code or as output that doesn't fit.
 */
using System.Diagnostics;
using System.Globalization;
using localization;
using Stage;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;

namespace Benchmarks.client;

/// <summary>
/// Part of every start: loading SQLite, opening the database and filling it. Only a new process pays all of that, so each
/// run is one. The first finds no file, the others find the one that the run before has left.
/// </summary>
public sealed class TextLoading : IBenchmark
{
    private const int Texts = 1500;
    private const int Starts = 9;
    /// <summary>
    /// Its presence makes a process a child, and its value is the folder to work in.
    /// </summary>
    private const string FolderVariable = "TEXTS_BENCHMARK_FOLDER";

    public string Name => "texts";

    public string Summary => "loading a language of 1,500 texts in a new process, and looking a text up";

    public void Run()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is { } given)
        {
            // This stands outside the try block, so a fault ends the child with an error code,
            // which InNewProcess looks for.
            StartOnce(given);
            return;
        }

        var folder = Directory.CreateTempSubdirectory("texts");
        try
        {
            File.WriteAllLines(
                Path.Combine(folder.CreateSubdirectory("Localization").FullName, "en_US.txt"),
                Enumerable.Range(0, Texts).Select(number => $"{Key(number)} = {Text(number)}").Order(StringComparer.Ordinal));
            // ToList runs the children here and now, in order: each finds what the one before has
            // left, and all are done before the folder is deleted.
            var runs = Enumerable.Range(0, Starts).Select(_ => InNewProcess(folder.FullName)).ToList();

            var times = runs.Select(run => run.Milliseconds).ToList();
            Console.WriteLine($"{Starts} starts, the first without a file: {string.Join(", ", times.Select(Figure))} ms");
            // The median of the loading times: of nine in order, the element at 9 / 2 = 4 is the
            // fifth. One slow first start can't move it much.
            Console.WriteLine($"{Figure(times.Order().ElementAt(Starts / 2))} ms to load {Texts} texts, {Figure(runs.Min(run => run.LookUp))} µs for a look-up");
        }
        catch (InvalidDataException fault)
        {
            Console.WriteLine(fault.Message);
            Environment.ExitCode = 1;
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// The number makes each key unique, while 40 screens share them: 41 gives
    /// "screen1.control41.label".
    /// </summary>
    private static string Key(int number) => $"screen{number % 40}.control{number}.label";

    private static string Text(int number) => $"Whoever takes trick {number} leads the next, unless a Swan was played.";

    private static string Figure(double value) => value.ToString("0.0", CultureInfo.InvariantCulture);

    private (double Milliseconds, double LookUp) InNewProcess(string folder)
    {
        // The name as argument leads the child through the program's own start back to Run.
        var program = new ProcessStartInfo("dotnet", [typeof(TextLoading).Assembly.Location, Name]) { RedirectStandardOutput = true };
        program.Environment[FolderVariable] = folder;
        using var process = Process.Start(program)!;
        // Read before waiting: a child that fills the pipe would otherwise block, and neither
        // process would go on.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        // Exactly two parts are accepted, so "12.3 0.4" gives 12.3 ms and 0.4 µs, and one more
        // word on the output makes the start count as failed.
        return process.ExitCode == 0 && output.Split(' ') is [var loading, var lookUp]
            ? (double.Parse(loading, CultureInfo.InvariantCulture), double.Parse(lookUp, CultureInfo.InvariantCulture))
            : throw new InvalidDataException($"A start went wrong: {output}");
    }

    private static void StartOnce(string folder)
    {
        using var host = new HostIn(folder);
        new SceneObject("Managers", Finder.TAG) { new CommandExecutor(), new LocalizationProvider() }.EnterScene();
        // What the first command and the first search for a service cost has nothing to do with texts.
        CommandUtil.Execute(new Noop());

        var started = Stopwatch.GetTimestamp();
        // IsDone is read at once, with no frame run in between, so a load that needs a frame fails
        // the check below.
        var isDone = CommandUtil.Execute(new InitLocalization(TextLocalization.Locale.en_US)).IsDone;
        // The first look-up reads all keys, and so belongs to the loading.
        L.LT("screen0.control0.label");
        var loading = Stopwatch.GetElapsedTime(started);

        string[] keys = [.. Enumerable.Range(0, Texts).Select(Key)];
        // Comparing each text comes after the clock has been read, so it adds nothing to the
        // loading time.
        if (!isDone || keys.Where((key, number) => L.LT(key) != Text(number)).Any())
            throw new InvalidDataException("Not all texts were there without a frame.");
        var lookUp = Measurement.Of(Texts, () => Array.ForEach(keys, static key => L.LT(key)));
        // These two numbers are all that a child may write to its output, since the parent splits
        // it at the space.
        Console.Write($"{Figure(loading.TotalMilliseconds)} {Figure(lookUp.Nanoseconds / 1000)}");
    }

    private sealed class HostIn(string folder) : Host(new HostServices { Folders = new(new Folders(folder, folder, folder)) });
}

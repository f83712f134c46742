/*
 * Reads what Linux keeps under /proc for one process: status for the totals, smaps for the single
 * mappings, and clear_refs to reset the peak. Nothing is cached, so each call tells the present
 * state and needs the process to be alive. Uses puts each mapping into one group: the managed heap
 * is found by size and adjacency, the others by their file names.
 */
namespace Benchmarks.game;

/// <summary>What Linux tells about the memory of another process, in megabytes.</summary>
internal sealed class ResidentMemory(int process)
{
    // The collector's regions and the C library's further heaps have no names, but each kind starts at such round addresses.
    private const ulong Region = 4 << 20;
    private const ulong Arena = 64 << 20;

    private static readonly string[] Wrappers = ["Sharp", "SDL", "SQLite", "Sqlite"];

    public double Now => Status("VmRSS:");

    public double Peak => Status("VmHWM:");

    /// <summary>
    /// Writing 5 sets the high-water mark back to the present resident size, so that Peak then
    /// covers only what follows.
    /// </summary>
    public void ForgetPeak() => File.WriteAllText($"/proc/{process}/clear_refs", "5");

    /// <summary>Where it goes, the largest use first.</summary>
    public IEnumerable<(string Use, double Megabytes)> Uses()
    {
        var all = ReadMappings();

        // The collector has reserved far more than anybody else, and fills that from its start.
        List<Mapping> managed = [all.MaxBy(static mapping => mapping.End - mapping.Start)!];
        // Walks down from the largest mapping through unnamed ones that touch without a gap. It
        // stops at a named file, or at a mapping with resident pages that doesn't start on a
        // multiple of 4 MiB.
        while (all.Find(mapping => mapping.End == managed[^1].Start) is { File: "" } below && (below.Megabytes == 0 || below.Start % Region == 0))
            managed.Add(below);

        return all.GroupBy(mapping => managed.Contains(mapping) ? "managed heap" : UseOf(mapping))
            .Select(static use => (use.Key, use.Sum(static mapping => mapping.Megabytes)))
            .OrderByDescending(static use => use.Item2);
    }

    /// <summary>
    /// The order of the cases matters. An unnamed mapping at 0x7f0004000000, a multiple of 64 MiB,
    /// is native heap, while one at 0x7f0004021000 falls to the second case. The dotnet folder is
    /// tested before the .dll ending, so the runtime's own assemblies don't count as our code.
    /// </summary>
    private static string UseOf(Mapping mapping) => Path.GetFileName(mapping.File) switch
    {
        "[heap]" or "" when mapping.File != "" || mapping.Start % Arena == 0 => "native heap: drawings, letters, texts, the runtime's tables",
        "" or ['[', ..] => "kept pixels, with the threads' stacks and other unnamed memory",
        var name when name.StartsWith("SYSV", StringComparison.Ordinal) => "the window's pixels",
        var name when name.Contains("doublemapper") => "runtime: loaded types, and code compiled while it runs",
        _ when mapping.File.Contains("/dotnet/") => "runtime: its files",
        var name when name.Contains("asound") || name.Contains("pipewire") || name.Contains("pulse") => "sound libraries",
        var name when name.EndsWith(".dll", StringComparison.Ordinal) && !Wrappers.Any(name.Contains) => "our code",
        _ => "libraries, their wrappers and the fonts",
    };

    /// <summary>
    /// The number is the second word, in kB: "VmRSS: 204800 kB" gives 200.
    /// </summary>
    private static double MegabytesIn(string line) => long.Parse(line.Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries)[1]) / 1024.0;

    private double Status(string name) => MegabytesIn(File.ReadLines($"/proc/{process}/status").First(line => line.StartsWith(name, StringComparison.Ordinal)));

    private List<Mapping> ReadMappings()
    {
        List<Mapping> mappings = [];
        foreach (var line in File.ReadLines($"/proc/{process}/smaps"))
        {
            // Six parts at most, so that a path with spaces stays whole in the last. Unnamed
            // mappings have only five, and get an empty name.
            var words = line.Split(' ', 6, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            // Only a mapping's heading has an address range as its first word. The Rss line below
            // it belongs to the mapping added last.
            if (words[0].Split('-') is [var start, var end])
                mappings.Add(new Mapping(Convert.ToUInt64(start, 16), Convert.ToUInt64(end, 16), words.ElementAtOrDefault(5) ?? ""));
            else if (words[0] == "Rss:")
                mappings[^1] = mappings[^1] with { Megabytes = MegabytesIn(line) };
        }
        return mappings;
    }

    private sealed record Mapping(ulong Start, ulong End, string File, double Megabytes = 0);
}

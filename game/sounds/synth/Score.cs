using System.Globalization;

namespace Tricks.Sounds;

/// <summary>One note of a score, its start and length counted in beats.</summary>
public readonly record struct Note(string Instrument, double Beat, double Beats, double Frequency, double Strength = 1);

/// <summary>
/// Music as text: a line for each instrument, bars between strokes, notes spread evenly over their bar.
/// </summary>
/// <remarks>
/// "d4" sounds until the next note, "-" lets it ring on, "." ends it, "d4+a4" are struck together. A later line of an
/// instrument goes on where its last one ended. "harp 0.5:" plays that line at half the strength.
/// </remarks>
public sealed class Score
{
    private readonly List<Note> notes = [];
    private readonly Dictionary<string, int> barsOf = [];

    private Score(string name) => Name = name;

    public string Name { get; }
    public IReadOnlyList<Note> Notes => notes;
    public double SecondsABeat { get; private set; } = 1;
    public int BeatsABar { get; private set; } = 4;
    public double Lufs { get; private set; } = -20;
    public double Seconds => barsOf.Values.Max() * BeatsABar * SecondsABeat;

    public static Score Read(string file)
    {
        var score = new Score(Path.GetFileNameWithoutExtension(file));
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            try
            {
                if (line.Trim() is { Length: > 0 } text && !text.StartsWith("//"))
                    score.Add(text);
            }
            catch (FormatException fault)
            {
                throw new ScoreException(file, number, fault.Message);
            }
        }
        return score.notes.Count > 0 ? score : throw new ScoreException(file, number, "The score has no notes.");
    }

    private void Add(string line)
    {
        if (line.Split(':', 2) is not [var name, var text])
            throw new FormatException("Start the line with an instrument, \"tempo\", \"meter\" or \"loudness\", and a colon.");

        var (head, strength) = name.Split(' ', 2) is [var instrument, var number]
            ? (instrument, double.Parse(number, CultureInfo.InvariantCulture))
            : (name, 1);
        switch (head)
        {
            case "tempo":
                SecondsABeat = 60 / double.Parse(text, CultureInfo.InvariantCulture);
                break;
            case "meter":
                BeatsABar = int.Parse(text, CultureInfo.InvariantCulture);
                break;
            case "loudness":
                Lufs = double.Parse(text, CultureInfo.InvariantCulture);
                break;
            case var unknown when !Music.Instruments.Contains(unknown):
                throw new FormatException($"Nobody plays \"{unknown}\". There are: {string.Join(", ", Music.Instruments)}.");
            default:
                foreach (var bar in text.Split('|'))
                    AddBar(head, strength, bar.Split(' ', StringSplitOptions.RemoveEmptyEntries));
                break;
        }
    }

    private void AddBar(string instrument, double strength, string[] signs)
    {
        var bar = barsOf.GetValueOrDefault(instrument);
        barsOf[instrument] = bar + 1;
        for (var i = 0; i < signs.Length; i++)
        {
            if (signs[i] is "-" or ".")
                continue;
            var length = 1 + signs.Skip(i + 1).TakeWhile(sign => sign == "-").Count();
            var beat = (bar + (double)i / signs.Length) * BeatsABar;
            var beats = (double)length * BeatsABar / signs.Length;
            foreach (var pitch in signs[i].Split('+'))
                notes.Add(new Note(instrument, beat, beats, FrequencyOf(pitch), strength));
        }
    }

    /// <summary>"a4" is 440 Hz, "c#5" the note above c5, "bb3" the one below b3.</summary>
    private static double FrequencyOf(string pitch)
    {
        int[] stepsFromC = [9, 11, 0, 2, 4, 5, 7];
        if (pitch is not [>= 'a' and <= 'g', .., >= '0' and <= '9'] || pitch.Length > 3 || pitch is [_, not ('#' or 'b'), _])
            throw new FormatException($"\"{pitch}\" is no note. Write \"d4\", \"f#4\" or \"bb3\".");

        var accidental = pitch.Length < 3 ? 0 : pitch[1] == '#' ? 1 : -1;
        var steps = stepsFromC[pitch[0] - 'a'] + accidental + 12 * (pitch[^1] - '4');
        return 440 * Math.Pow(2, (steps - 9) / 12.0);
    }
}

/// <summary>A line that is no music, with the place to mend.</summary>
public sealed class ScoreException(string file, int line, string message) : Exception(message)
{
    public string File => file;
    public int Line => line;
}

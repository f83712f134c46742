/*
 * Checks how a written score becomes timed notes, how mistakes in it are reported, and how a
 * looping tape carries sound past its end. Read writes the given lines to a file and has Score
 * parse it.
 */
using Tricks.Sounds;

namespace Tests.Sounds;

public class ScoreTests
{
    [Test]
    public void Notes_spread_over_their_bar_and_ring_until_the_next()
    {
        var score = Read("tempo: 120", "meter: 3", "harp: a4 - a3 | . c4+e4 -", "harp 0.5: a5");

        // The second harp line goes on after the first, which makes three bars of three beats; at
        // tempo 120 a beat lasts half a second, so 9 · 0.5 = 4.5.
        Assert.That(score.Seconds, Is.EqualTo(4.5));
        // A "-" prolongs the note before it and a "." is silent: a4 lasts two beats, a3 one, and
        // beat 3 is empty. Notes joined by "+" share their beat, and a lone note fills its whole
        // bar.
        Assert.That(score.Notes.Select(note => (note.Beat, note.Beats, Math.Round(note.Frequency, 1), note.Strength)), Is.EqualTo(new[]
        {
            (0.0, 2.0, 440.0, 1.0),
            (2.0, 1.0, 220.0, 1.0),
            (4.0, 2.0, 261.6, 1.0),
            (4.0, 2.0, 329.6, 1.0),
            (6.0, 3.0, 880.0, 0.5),
        }));
    }

    [TestCase("harp: d4 h4", "\"h4\" is no note")]
    [TestCase("lute: d4", "Nobody plays \"lute\"")]
    [TestCase("d4 e4", "Start the line with an instrument")]
    public void A_mistake_is_named_with_its_line(string line, string message)
    {
        var fault = Assert.Throws<ScoreException>(() => Read("tempo: 60", line))!;

        // Lines count from 1, and the tempo takes the first.
        Assert.That(fault.Line, Is.EqualTo(2));
        Assert.That(fault.Message, Does.Contain(message));
    }

    [Test]
    public void A_loop_goes_on_at_its_start_where_it_ends()
    {
        var tape = new Tape(seconds: 1, isLoop: true);
        // Half a second from 0.75 reaches the end after a quarter, and the rest lands at 0 to
        // 0.25. The middle of the tape stays silent.
        tape.Add(Enumerable.Repeat(1f, Tape.Rate / 2).ToArray(), at: 0.75);

        Assert.That(tape.Left[0], Is.EqualTo(tape.Left[^1]));
        Assert.That(tape.Left[Tape.Rate / 2], Is.Zero);
    }

    private static Score Read(params string[] lines)
    {
        var file = Path.Combine(TestContext.CurrentContext.WorkDirectory, $"{TestContext.CurrentContext.Test.ID}.score");
        File.WriteAllLines(file, lines);
        return Score.Read(file);
    }
}

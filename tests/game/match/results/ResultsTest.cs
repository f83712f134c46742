using Stage;
using Stage.UI;
using tricks.vesk;
using tricks.vesk.enums;

namespace Tests.Results;

/// <summary>For tests of the summaries, the score chart and the challenge's panel, at the real table.</summary>
public abstract class ResultsTest : WatchedTableTest
{
    /// <summary>Would be markup, and a format, if anybody took it for one.</summary>
    protected const string OddName = "<b>{0}";

    protected static readonly (int Width, int Height)[] Windows = [(960, 600), (2560, 1440), (1280, 800)];

    /// <summary>Ann leads, and takes each of the three tricks whatever she plays, with a Treasure in one of them.</summary>
    protected static TricksMatchInitData ThreeTricks(TricksScoreChart chart = TricksScoreChart.Standard, string matchType = "Solo")
    {
        var setup = TricksTable.Deal("B6 B8 B10", "K2 K4 K7", people: 1, matchType: matchType);
        setup.scoreChart = chart;
        return setup;
    }

    /// <summary>Three tricks, after which Ann has won the game.</summary>
    protected void StartLastRound()
    {
        var setup = ThreeTricks();
        setup.victoryScore = 7;
        Game.Start(setup);
    }

    /// <summary>What can be read on it, in the order of its tree.</summary>
    protected static List<string> WordsOn(Component piece) =>
        [.. piece.gameObject.GetAllBelow<Label>().Select(label => label.Text).Where(words => words.Length > 0)];

    /// <summary>Plays the first card of every choice until that is shown, and lets it come to rest.</summary>
    protected T PlayUntil<T>() where T : Component
    {
        Game.RunUntil(() =>
        {
            if (Scenes.Find<T>() is not null)
                return true;
            Game.DismissPrompts();
            if (Game.Choice is { } choice)
                Game.Answer(choice.AvailableSelections[0]);
            return false;
        });
        if (Host.SkipsAnimations)
            Host.RunSeconds(2);
        return Scenes.Find<T>()!;
    }

    /// <summary>Keeps a picture for each size of window, in none of which a word may be cut off.</summary>
    protected void ExpectToFit(Component piece, string picture)
    {
        foreach (var (width, height) in Windows)
        {
            Host.Screen.Resize(width, height, fullScreen: false);
            Host.RunFrames(3);
            Pictures.Keep($"{picture}-{width}", Host);
            Assert.That(piece.gameObject.GetAllBelow<Label>().Where(label => label.Layout.IsTruncated).Select(label => label.Text), Is.Empty);
        }
    }
}

/*
 * Shows short texts on an overlay that the first call to Log creates and later calls share. Each
 * call starts a routine that adds its text, waits and removes it, and Write redraws the labels
 * after both changes. Labels are only added or switched off, so they are reused from one text to
 * the next.
 */
using System.Collections;
using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Diagnostics;

/// <summary>Writes a few words over whatever is on the screen, from anywhere: <c>ScreenLogger.Log("dealt")</c>. They go by themselves.</summary>
internal sealed class ScreenLogger : Component
{
    private const string Sign = "Showing Screen Logger";

    private static ScreenLogger? instance;

    /// <summary>Seconds for which a text stays.</summary>
    [Authored]
    public float delay = 5;

    [Authored] public int x = 30;

    /// <summary>From one text to the next; the first is at the top.</summary>
    [Authored]
    public int y = 30;

    [Authored] public int width = 1000;
    [Authored] public int height = 200;

    /// <summary>Legible over anything.</summary>
    [Authored]
    public TextStyle style = Letters.Text(20).In(Colour.White) with { Plate = PanelLook.Plain(Colour.Black.At(0.7f)) };

    private readonly List<string> msgs = [];
    private readonly List<Label> labels = [];

    /// <summary>
    /// A static reference can outlast its host, so it is dropped when a new one is made.
    /// </summary>
    static ScreenLogger() => Host.Made += static () => instance = null;

    public static void Log(string text)
    {
        if (!instance.IsLive())
        {
            instance = new ScreenLogger();
            new SceneObject("screenLogger") { new Canvas { SortingOrder = DiagnosticsOverlay.SortingOrder }, instance }.EnterScene().SurviveSceneChanges();
        }
        instance.StartRoutine(instance.ShowForAWhile(text));
    }

    private IEnumerator ShowForAWhile(string text)
    {
        msgs.Add(text);
        Write();
        yield return Wait.Seconds(delay);
        // If the same text is listed twice, the first of them goes, which is the older.
        msgs.Remove(text);
        Write();
    }

    private void Write()
    {
        // There is one label more than there are texts, for the sign below them: two texts need
        // three labels.
        while (labels.Count <= msgs.Count)
            labels.Add(AddLabel());
        for (var i = 0; i < labels.Count; i++)
        {
            labels[i].gameObject.IsActive = i <= msgs.Count;
            labels[i].Text = i < msgs.Count ? msgs[i] : Sign;
        }
    }

    private Label AddLabel()
    {
        var label = new Label("", style) { IsRaw = true, BlocksRays = false };
        // The label isn't in the list yet, so the count is its own index: the third starts at 2 *
        // 30 = 60.
        gameObject.Add(new SceneObject("Message") { Place.TopLeft(x, labels.Count * y, width, height), label });
        return label;
    }
}

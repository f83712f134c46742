using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.input.context;
using zyv.core.util;

namespace Tests;

/// <summary>An empty screen of the game with an event system. Looks are compared as pictures: what counts is what the player sees.</summary>
public abstract class SkinTest : HeadlessTest
{
    protected static readonly Vector2 Nowhere = new(1, 1);

    protected SceneObject Screen { get; private set; } = null!;

    protected IEnumerable<string> Heard => Host.Heard.Select(sound => sound.Name);

    [SetUp]
    public void MakeScreen()
    {
        (Host.Screen.Width, Host.Screen.Height) = (480, 400);
        EventObject.Build().EnterScene();
        Screen = new SceneObject("Screen")
        {
            new Canvas(), new CanvasRayCaster(), new Panel(Palette.Table), new CreateHeirarchicalInputContext(), new VersionedParentTransform(),
        }.EnterScene();

        // Until its context is there: a field that came before would be where the screen begins, and so be edited.
        Host.RunFrames(2);
    }

    protected static SceneObject Part(SceneObject piece, string path) => piece.transform.Find(path)!.gameObject;

    protected SceneObject Show(SceneObject piece)
    {
        Screen.Add(piece.At(30, 30));
        Settle();
        return piece;
    }

    protected void Settle() => Host.RunSeconds(0.4f);

    /// <summary>In which the screen comes to rest.</summary>
    protected Shot Look()
    {
        Settle();
        return new Shot(Host.TakePicture());
    }
}

using Stage;
using Stage.Events;
using Stage.UI;

namespace Tests;

/// <summary>A screen of 800 by 600 pixels with an event system and an empty canvas, on which a unit is a pixel.</summary>
public abstract class InterfaceTest : StageTest
{
    protected EventSystem Events { get; private set; } = null!;

    protected SceneObject Screen { get; private set; } = null!;

    protected string? Selected => Events.Selected?.Name;

    [SetUp]
    public void MakeScreen()
    {
        (Host.Screen.Width, Host.Screen.Height) = (800, 600);
        Events = new EventSystem();
        new SceneObject("Events") { Events, new PlainInputModule() }.EnterScene();
        Screen = new SceneObject("Screen") { new Canvas(), new CanvasRayCaster() }.EnterScene();
    }

    [TearDown]
    public void ExpectNoErrors() => Assert.That(Logged, Is.Empty);

    /// <summary>From the top left corner of the screen, like the places of the controls.</summary>
    protected static Vector2 At(float x, float y) => new(x, 600 - y);

    protected T Add<T>(string name, RectangleTransform place, T control, SceneObject? below = null) where T : Component
    {
        (below ?? Screen).Add(new SceneObject(name) { place, new HitArea(), control });
        return control;
    }

    /// <summary>One that writes its name down when it is clicked.</summary>
    protected Button AddButton(string name, RectangleTransform place, SceneObject? below = null)
    {
        var button = Add(name, place, new Button(), below);
        button.onClick.Add(() => Happened.Add(name));
        return button;
    }
}

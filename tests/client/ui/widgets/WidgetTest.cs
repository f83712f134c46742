using marro;
using Stage;
using Stage.Events;
using Stage.UI;

namespace Tests.ui.widgets;

/// <summary>A canvas of one unit to the pixel, with pointer, keys and the dirty pass.</summary>
public abstract class WidgetTest : ClientTest
{
    protected SceneObject Screen { get; private set; } = null!;

    [SetUp]
    public void MakeScreen()
    {
        Managers.Add<UpdateManager>();
        Screen = new SceneObject("Screen") { new EventSystem(), new PlainInputModule(), new Canvas(), new CanvasRayCaster() }.EnterScene();
    }

    [TearDown]
    public void NothingWasLogged() => Assert.That(Logged, Is.Empty);
}

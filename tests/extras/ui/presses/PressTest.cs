using Stage;
using Stage.Input;
using Vesk.json.events;
using zyv.core;
using zyv.core.events;
using zyv.core.input;
using zyv.core.input.click;

namespace Tests.ui.presses;

/// <summary>An input manager, and a card of 100 pixels in the middle of the screen, which belongs to a hand. A frame is 1/30 of a second.</summary>
public abstract class PressTest : FlatSceneTest
{
    protected static readonly Vector2 Beside = new(100, 100);

    protected SceneObject Services { get; private set; } = null!;

    protected InputManager Input { get; private set; } = null!;

    protected Transform Hand { get; private set; } = null!;

    protected Transform Card { get; private set; } = null!;

    [SetUp]
    public void MakeTable()
    {
        Services = new SceneObject("Services", Finder.TAG) { new EventDispatcher(), (Input = new InputManager()) }.EnterScene();
        Hand = new SceneObject("Hand").EnterScene().transform;
        Card = NewBox("Card").transform;
        Card.SetParent(Hand);
        Host.RunFrames();
    }

    protected static Vector2 Right(float pixels) => Middle + new Vector2(pixels, 0);

    protected static DeviceEvent Finger(DeviceAction action, Vector2 place, int finger = 0) => new(action) { Device = finger, Place = place };

    /// <summary>Adds a service, and lets it start.</summary>
    protected T Start<T>(T service) where T : Component
    {
        Services.Add(service);
        Host.RunFrames();
        return service;
    }

    /// <summary>Writes down the events of these senders, by the names of their types. Those of the hand say so.</summary>
    protected void ListenTo(params object[] senders)
    {
        foreach (var sender in senders)
            sender.AddListener<ZYVEvent>(WriteDown);
    }

    private void WriteDown(ZYVEvent heard) =>
        Happened.Add($"{(Hand.Equals(heard.Source) ? "hand " : "")}{heard.GetType().Name.Replace("Event", "")}{(heard as ClickedEvent)?.Consecutive}");
}

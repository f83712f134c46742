/*
 * Run fills a scene with Common components and adds one Rare at the top of a chain of cards, then
 * has Show time each way of finding it. Show repeats a look-up 1,000 times per measurement and
 * prints the cost of a single one.
 */
using Stage;
using Stage.Drawing;

namespace Benchmarks;

/// <summary>What views ask every frame, in a scene of 5,000 components.</summary>
public sealed class LookUps : IBenchmark
{
    private const int Rounds = 1000;

    public string Name => "lookup";
    public string Summary => "finding components on, above and below objects and in the whole scene";

    private interface IRare;

    public void Run()
    {
        using var host = new HeadlessHost();
        for (var i = 0; i < 5000; i++)
            new SceneObject().EnterScene().Add<Common>();
        var hand = new SceneObject("Hand") { new Common(), new Rare() }.EnterScene();
        // After the loop, card is the lowest of five nested cards, none with an IRare, so the
        // search upwards has to climb all the way to the hand.
        var card = hand;
        for (var depth = 0; depth < 5; depth++)
            card = card.Add(new SceneObject("Card") { new Common() });
        // One list serves all searches, so that making a new one isn't measured with each.
        var buffer = new List<IRare>();

        Show("on an object", () => hand.Get<Rare>());
        Show("six levels above", () => card.GetAbove<IRare>());
        Show("below, by interface", () => hand.GetBelow<IRare>());
        Show("all in the scene", () =>
        {
            buffer.Clear();
            Scenes.FindAll(buffer);
        });
        Show("first in the scene", () => Scenes.Find<IRare>());
    }

    private static void Show(string what, Action lookUp) => Console.WriteLine($"{what}: {Measurement.Of(Rounds, () =>
    {
        for (var i = 0; i < Rounds; i++)
            lookUp();
    })}");

    private sealed class Common : Component;

    private sealed class Rare : Component, IRare;
}

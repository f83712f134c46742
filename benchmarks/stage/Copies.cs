/*
 * Run builds a template of 50 linked parts outside the scene, then measures copying it and
 * destroying each copy at once, so that copies don't pile up. The Part component supplies authored
 * properties of several types, among them a reference to another part and a list.
 */
using Stage;
using Stage.Drawing;

namespace Benchmarks;

/// <summary>A template of 50 objects with references among them, as a dialog or a full list row has.</summary>
public sealed class Copies : IBenchmark
{
    private const int Objects = 50;

    public string Name => "copy";
    public string Summary => "copying a template of 50 objects 1,000 times";

    public void Run()
    {
        using var host = new HeadlessHost();
        var template = new SceneObject("Dialog");
        var previous = new Part();
        template.Add(previous);
        for (var i = 1; i < Objects; i++)
        {
            // Each part refers to the one before it, the first of which sits on the template
            // itself.
            var part = new Part { Label = "label", Size = i, Neighbour = previous };
            template.Add(new SceneObject("Part") { part });
            previous = part;
        }

        // One operation is the whole loop, so the figure stands for 1,000 copies, not for one.
        Console.WriteLine(Measurement.Of(operations: 1, () =>
        {
            for (var i = 0; i < 1000; i++)
                template.Copy().DestroyNow();
        }));
    }

    private sealed class Part : Component
    {
        [Authored]
        public string Label { get; set; } = "";

        [Authored]
        public float Size { get; set; }

        [Authored]
        public Part? Neighbour { get; set; }

        [Authored]
        public List<int> Values { get; set; } = [1, 2, 3];
    }
}

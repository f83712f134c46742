using Stage;

namespace zyv.core.input.transforms;

/// <summary>Hands each press to a processor for every object that it went down on. An object has one only while it needs one.</summary>
public sealed class PressProcessors(Func<Transform, IPressProcessor> factory)
{
    private readonly Dictionary<Transform, IPressProcessor> map = new(ReferenceEqualityComparer.Instance);
    private readonly List<IPressProcessor> snapshot = [];

    public void Process(PressEvent pressEvent)
    {
        foreach (var transform in pressEvent.Press.Down.Hit?.Transforms ?? [])
        {
            if (!map.TryGetValue(transform, out var processor) && pressEvent is PressStartedEvent)
                map.Add(transform, processor = factory(transform));
            processor?.Process(pressEvent);
        }
    }

    public void Update(float unscaledTime)
    {
        // A processor that reads its press may set off this frame's sampling, and with it new processors.
        snapshot.Clear();
        snapshot.AddRange(map.Values);
        foreach (var processor in snapshot)
            processor.Update(unscaledTime);

        foreach (var (transform, processor) in map)
        {
            if (processor.ReadyForCleanUp)
                map.Remove(transform);
        }
    }
}

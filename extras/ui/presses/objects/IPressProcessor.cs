using Stage;

namespace zyv.core.input.transforms;

/// <summary>Follows the presses that went down on one object, and tells that object what they mean.</summary>
public interface IPressProcessor
{
    Transform Transform { get; }

    /// <summary>It has nothing left to remember. Asked after each <see cref="Update"/>.</summary>
    bool ReadyForCleanUp { get; }

    void Process(PressEvent pressEvent);

    void Update(float unscaledTime);
}

internal static class PressProcessorExtensions
{
    public static void RefuseForeign(this IPressProcessor processor, Press press)
    {
        if (!press.Down.IsOver(processor.Transform))
            throw new ArgumentException("Press.Down does not contain transform.");
    }
}

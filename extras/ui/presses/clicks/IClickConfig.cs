namespace zyv.core.input.click;

/// <summary>Slops are pixels, timeouts are seconds of unscaled time.</summary>
public interface IClickConfig
{
    /// <summary>How far from its beginning a click may end.</summary>
    float ClickSlop { get; }

    /// <summary>A click is shorter than this.</summary>
    float ClickTimeout { get; }

    /// <summary>How far from the end of one click the next may begin, and count on.</summary>
    float ClickConsecutiveSlop { get; }

    /// <summary>How long after the end of one click the next may begin, and count on.</summary>
    float ClickConsecutiveTimeout { get; }

    /// <summary>After this a press is a long one.</summary>
    float LongPressTimeout { get; }

    /// <summary>A press that strays farther is no long one, or no longer.</summary>
    float LongPressSlop { get; }
}

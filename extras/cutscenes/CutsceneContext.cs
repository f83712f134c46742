namespace marro;

/// <summary>What the actions of one run share, those of cut-scenes within it included.</summary>
public sealed class CutsceneContext
{
    /// <summary>A key for <see cref="parameters"/>.</summary>
    public const string Sequence = "sequence";

    public readonly Dictionary<string, object?> parameters = [];

    public CutsceneContext() { }

    public CutsceneContext(string key, object? value, bool shouldContinue)
    {
        parameters[key] = value;
        ShouldContinue = shouldContinue;
    }

    /// <summary>An action that clears it is the last one.</summary>
    public bool ShouldContinue { get; set; } = true;

    /// <summary>None if the value is no <typeparamref name="T"/>. An unknown key is an error.</summary>
    public T? Get<T>(string key) => parameters[key] is T value ? value : default;
}

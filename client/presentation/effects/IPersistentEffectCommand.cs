namespace marro;

/// <summary>A command whose effect stays on the table until it is told to go.</summary>
public interface IPersistentEffectCommand
{
    /// <summary>The effect is gone, its outro included.</summary>
    bool Completed { get; }

    void TriggerOutro();
}

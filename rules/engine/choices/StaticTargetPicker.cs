namespace Vesk.actions;

/// <summary>Has its targets from the start and asks nobody.</summary>
public sealed class StaticTargetPicker<T>(Match m, IEnumerable<T> targets) : TargetPicker<T>(m, true)
{
    private new readonly IEnumerable<T> targets = targets;

    // A copy, since the action may take them out of the pile that was given.
    protected override IEnumerable<T> ParseResponse(object? response) => [.. targets];
    protected override IEnumerable<Action> pickTargets() => [];

    public override string ToString() => "StaticTargetPicker";
}

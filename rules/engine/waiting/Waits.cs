using Networking.selection.messages;
using Vesk.entities;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>Stands the rules still until this one answer is there. Every other awaited answer is given up.</summary>
public sealed class WaitForResponseAction(PlayerEntity? playerEntity, int counter, Match m) : Action(m)
{
    public PlayerEntity? PlayerEntity => playerEntity;
    public int Counter => counter;

    /// <summary>What was asked, to check the answer against.</summary>
    public SelectionMessage? Request { get; init; }

    public override IEnumerable<Action> execute() => [];

    public override string ToString() =>
        $"[WaitForResponseAction] PlayerEntity {playerEntity?.AccountID}, Counter {counter}";
}

/// <summary>Awaits one more answer while the rules go on.</summary>
public sealed class ParallelResponseAction(PlayerEntity? playerEntity, int counter, Match m) : Action(m)
{
    public PlayerEntity? PlayerEntity => playerEntity;
    public int Counter => counter;

    /// <summary>What was asked, to check the answer against.</summary>
    public SelectionMessage? Request { get; init; }

    public override IEnumerable<Action> execute() => [];

    public override string ToString() =>
        $"[ParallelResponseAction] PlayerEntity {playerEntity?.AccountID}, Counter {counter}";
}

/// <summary>Stands the rules still until any awaited answer is there.</summary>
public sealed class WaitForParallelResponse(Match m) : Action(m)
{
    public override IEnumerable<Action> execute() => [];
    public override string ToString() => "[WaitForParallelResponse]";
}

/// <summary>
/// Stands the executor still while a timer runs. The timer doesn't wake it: the next message to the timers does.
/// </summary>
public sealed class WaitForTimeAction(TimerID timerID, float seconds, Match m) : Action(m)
{
    public TimerID TimerID => timerID;
    public float Seconds => seconds;

    public override IEnumerable<Action> execute() => [];
}

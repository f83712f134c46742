using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetresponse;
using Vesk.actions;
using Vesk.entities;

namespace Tests.Choices;

/// <summary>A player whom pickers ask, with three cards, and a note of every target that an action was run for.</summary>
internal sealed class PickerTable
{
    public TestMatch Match { get; } = new();
    public PlayerEntity Player { get; }
    public Entity[] Cards { get; }
    public List<object> Targets { get; } = [];

    public PickerTable()
    {
        Player = Match.Seat();
        Cards = [.. new[] { "A", "B", "C" }.Select(name => Match.Lay(name, Player))];
    }

    /// <summary>The request that waits for an answer.</summary>
    public T Request<T>() where T : SelectionMessage => Match.SentOf<T>().Last();

    public string TargetNames => string.Concat(Targets.Cast<Entity>().Select(card => card.Name));

    /// <summary>Runs the picker for the player, or in the name of another entity.</summary>
    public void Run<T>(TargetPicker<T> picker, Entity? source = null) =>
        Match.Play(new AnonymousAction(context => Targets.Add(context.GetTarget<object>()), Match).Targeting(picker), source ?? Player);

    public void Answer(params TargetResponse[] responses)
    {
        var request = Request<SelectionWithTargetsRequired>();
        Match.Write(new SelectionWithTargets(request, request.TargetMap.Keys.First(), responses), Player.AccountID);
    }

    public void Answer(params Entity[] chosen) => Answer(Response(chosen));

    public static EntityListTargetResponse Response(params Entity[] chosen) => new(chosen.Select(card => card.EntityID));
}

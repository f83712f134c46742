using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.utils.ids;

namespace Vesk.entities.ai;

/// <summary>Uses an ability on some of the targets that a request offers with it. Without an answer the player passes.</summary>
public abstract class AIChoiceOfTargets(AbilityDefinition ability, AIChoiceContext context, int rank) : AIChoice(context, rank)
{
    protected SelectionWithTargetsRequired selection { get; } = (SelectionWithTargetsRequired)context.selection;

    /// <summary>One for each step; empty while there is no answer.</summary>
    public IReadOnlyList<TargetResponse> response { get; protected set; } = [];

    /// <summary>
    /// Under whom the request offers the ability. Where the ability itself only asks for targets, that is somebody else,
    /// such as the player.
    /// </summary>
    protected virtual EntityID? Source
    {
        get
        {
            var own = ability.GetSourceEntityID();
            return selection.TargetMap.ContainsKey(own) ? own : selection.TargetMap.Keys.FirstOrDefault();
        }
    }

    /// <summary>The first step that the ability asks for.</summary>
    protected TargetInformation? FirstStep =>
        Source is { } source && selection.TargetMap[source] is [var first, ..] ? first : null;

    public void UpdateChoice(int newRank) => rank = Math.Max(rank, newRank);

    public override void SendResponse() => Send(new SelectionWithTargets(selection, Source, response));

    /// <summary>Raises the rank, and tells whether an answer of that rank should replace the present one.</summary>
    protected bool Raise(int newRank)
    {
        var isBetter = newRank > rank || response.Count == 0;
        UpdateChoice(newRank);
        return isBetter;
    }

    /// <summary>The ability with whoever has it, and the rank.</summary>
    protected string Summary => $"{ability.Parent?.Parent?.Name}.{ability.Name} => {colorNumber(rank)}";
    protected string Remark => string.IsNullOrEmpty(notes) ? "" : $"({notes})";
}

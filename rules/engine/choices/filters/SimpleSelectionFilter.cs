using Networking.selection.messages;
using Vesk;
using Vesk.attributes;
using Vesk.context;
using Vesk.context.propertiesphrases;
using Vesk.json.events;
using Vesk.selectionfilters;

namespace skarn.vesk.selectionfilters;

/// <summary>
/// A filter put together from conditions. They are asked in the order in which they were added, up to the first that
/// fails.
/// </summary>
public sealed class SimpleSelectionFilter(Match match, GetAttrsFunc attrs) : SelectionFilter
{
    private Func<NetworkMessageEvent, bool> isValid = SSFUtils.DefaultPredicate;

    /// <param name="turn">None for any turn.</param>
    /// <param name="prompt">The text key of what the player is asked.</param>
    public SimpleSelectionFilter(Match m, int? turn, string prompt, Func<bool> isValid, GetAttrsFunc attrs) : this(m, attrs) =>
        this.isValid = SSFUtils.And(SSFUtils.And(SSFUtils.MatchesTurn(m, turn), SSFUtils.MatchesPrompt(prompt)), isValid);

    public override bool IsValid(NetworkMessageEvent evt) => isValid(evt);
    public override IEnumerable<IAttribute> GetAttributes(NetworkMessageEvent evt) => attrs(evt);

    public SimpleSelectionFilter With(Func<NetworkMessageEvent, bool> test)
    {
        isValid = SSFUtils.And(isValid, test);
        return this;
    }

    public SimpleSelectionFilter With(Func<bool> check) => With((NetworkMessageEvent _) => check());
    public SimpleSelectionFilter With(Func<Match, bool> test) => With((NetworkMessageEvent _) => test(match));
    public SimpleSelectionFilter With(Func<Match, NetworkMessageEvent, bool> test) => With((NetworkMessageEvent evt) => test(match, evt));
    public SimpleSelectionFilter With(PropertiesPhrase phrase) => With((Func<Context, bool>)phrase.Evaluate);

    /// <summary>The context's source is whoever was asked, and its target the playmat.</summary>
    public SimpleSelectionFilter With(Func<Context, bool> test) => With((NetworkMessageEvent evt) => test(ContextOf(evt)));

    private Context ContextOf(NetworkMessageEvent evt)
    {
        if (evt is SelectionMessage)
        {
            foreach (var (account, request) in match.LastSelectionMessageV2)
            {
                if (ReferenceEquals(request, evt) && match.GetPlayerEntity(account) is { } asked)
                    return new Context(asked, match.Playmat);
            }
        }
        return new Context(match.Playmat);
    }
}

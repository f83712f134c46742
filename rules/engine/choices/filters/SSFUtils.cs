/*
 * Builds one test for a message out of smaller ones, which SimpleSelectionFilter keeps as its
 * single condition and wraps in another And for each one added. Combining evaluates nothing: the
 * methods return closures, so the turn and the prompt are read anew whenever a message is tested.
 */
using Networking.selection.messages;
using Vesk;
using Vesk.attributes;
using Vesk.json.events;

namespace skarn.vesk.selectionfilters;

/// <summary>Conditions for <see cref="SimpleSelectionFilter"/>, and their combinations.</summary>
public static class SSFUtils
{
    /// <summary>
    /// Neutral start for a chain of And: the outcome rests on whatever is added.
    /// </summary>
    public static readonly Func<NetworkMessageEvent, bool> DefaultPredicate = _ => true;

    /// <summary>
    /// The second test runs only if the first holds, so a cheap or guarding condition belongs in
    /// front.
    /// </summary>
    public static Func<NetworkMessageEvent, bool> And(Func<NetworkMessageEvent, bool> fst, Func<NetworkMessageEvent, bool> snd) =>
        evt => fst(evt) && snd(evt);
    public static Func<NetworkMessageEvent, bool> And(Func<bool> fst, Func<NetworkMessageEvent, bool> snd) => evt => fst() && snd(evt);
    public static Func<NetworkMessageEvent, bool> And(Func<NetworkMessageEvent, bool> fst, Func<bool> snd) => evt => fst(evt) && snd();
    public static Func<NetworkMessageEvent, bool> And(Func<bool> fst, Func<bool> snd) => _ => fst() && snd();

    /// <summary>
    /// Here the second test is skipped once the first holds.
    /// </summary>
    public static Func<NetworkMessageEvent, bool> Or(Func<NetworkMessageEvent, bool> fst, Func<NetworkMessageEvent, bool> snd) =>
        evt => fst(evt) || snd(evt);
    public static Func<NetworkMessageEvent, bool> Or(Func<bool> fst, Func<NetworkMessageEvent, bool> snd) => evt => fst() || snd(evt);
    public static Func<NetworkMessageEvent, bool> Or(Func<NetworkMessageEvent, bool> fst, Func<bool> snd) => evt => fst(evt) || snd();
    /// <summary>
    /// Ignores the message, yet keeps the signature that lets the result be combined further.
    /// </summary>
    public static Func<NetworkMessageEvent, bool> Or(Func<bool> fst, Func<bool> snd) => _ => fst() || snd();

    /// <summary>Any turn will do when none is given.</summary>
    public static Func<NetworkMessageEvent, bool> MatchesTurn(Match match, int? turn) =>
        _ => turn is null || match.Playmat.GetAttributeValue(JYAttributes.OnTurn, 0) == turn;

    /// <summary>A message that asks nothing has the empty prompt.</summary>
    public static Func<NetworkMessageEvent, bool> MatchesPrompt(string prompt) =>
        evt => ((evt as SelectionMessage)?.Prompt?.ID ?? "") == prompt;
}

/*
 * Turns the messages a table has sent into readable lines for tests to compare. Lines goes through
 * table.Sent, Line picks the wording for each kind of message, and Name replaces identifiers,
 * attributes and collections with text, calling itself for what they contain. Names are looked up
 * when the lines are made, so an entity is described by where it lies then, not where it lay when
 * the message was sent.
 */
using System.Collections;
using System.Reflection;
using Networking.selection.messages;
using Networking.selection.targetinformation;
using tricks.vesk;
using tricks.vesk.networking.effects;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.effect;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Tests;

/// <summary>What a table sent, a line for each message, with names in place of identifiers.</summary>
public static class Transcript
{
    /// <summary>
    /// Maps the key of each attribute to the name of the field that defines it, found by
    /// reflection. Grouping keeps ToDictionary from throwing when a key occurs more than once; the
    /// table listed first then gives the name.
    /// </summary>
    private static readonly Dictionary<int, string> AttributeNames = new[] { typeof(TricksAttributes), typeof(CoreAttributes), typeof(JYAttributes) }
        .SelectMany(table => table.GetFields(BindingFlags.Public | BindingFlags.Static))
        .Where(field => field.GetValue(null) is IAttributeDefinition)
        .GroupBy(field => ((IAttributeDefinition)field.GetValue(null)!).Key)
        .ToDictionary(fields => fields.Key, fields => fields.First().Name);

    /// <summary>
    /// A message for one account begins with its addressee, such as "to Ann: ". One without an
    /// addressee has no prefix.
    /// </summary>
    public static List<string> Lines(this TricksTable table) =>
        table.Sent.ConvertAll(sent => (sent.To is null ? "" : $"to {table.Name(sent.To)}: ") + table.Line(sent.Message));

    /// <summary>What the players were praised for, such as "Ann win_any_game".</summary>
    public static List<string> Achievements(this TricksTable table) =>
    [
        .. from start in table.SentOf<StartSequence>()
           from name in start.Attributes?.GetAttributeValue(JYAttributes.GeneralEvents, null) ?? []
           select $"{table.Name(start.Attributes!.GetAttributeValue(JYAttributes.CurrentTurnPlayer, null))} {name}",
    ];

    /// <summary>
    /// The order of the arms matters: PlayFX has to come before the arm for effects in general,
    /// which prints only the type. Messages without an arm of their own also appear as their type
    /// name.
    /// </summary>
    private static string Line(this TricksTable table, ZYVEvent message) => message switch
    {
        EntityMoved move => $"{table.Name(move.EntityID)} to {table.Name(move.DestinationID)} {move.PositionInParent}",
        AttributeModified change => $"{table.Name(change.EntityID)} {table.Name(change.Attribute)}",
        AttributeRemoved removal => $"{table.Name(removal.EntityID)} loses {AttributeNames[removal.AttrDefKey]}",
        EffectPlayed { EffectMessage: PlayFX effect } => $"{effect.FXName} at {table.Name(effect.LocationID)}{table.With(effect.Attributes)}",
        EffectPlayed { EffectMessage: { } effect } => effect.GetType().Name,
        StartSequence start => $"begin {start.Name}{table.With(start.Attributes)}",
        StopSequence stop => $"end {stop.Name}",
        PassToPlayer pass => $"pass to {table.Name(pass.AccountID)}",
        SelectionWithTargetsRequired request => $"{request.TargetType} {table.Name(OfferOf(request).ValidTargets)}{table.With(request.Attributes)}",
        _ => message.GetType().Name,
    };

    /// <summary>
    /// Expects exactly one entry with exactly one target information, and throws on anything else
    /// rather than leave part of an offer out of the transcript.
    /// </summary>
    private static EntityListTargetInformation OfferOf(SelectionWithTargetsRequired request) =>
        (EntityListTargetInformation)request.TargetMap.Values.Single().Single();

    /// <summary>
    /// Attributes without a value are left out, and a missing list gives an empty text, so callers
    /// can append the result as it is.
    /// </summary>
    private static string With(this TricksTable table, IEnumerable<IAttribute>? attributes) =>
        string.Concat((attributes ?? []).Where(attribute => attribute.Value is not null).Select(attribute => $", {table.Name(attribute)}"));

    /// <summary>
    /// Strings must be matched before IEnumerable, or they would be listed letter by letter, and
    /// dictionaries too, or they would lose the form "key: value". An identifier that the match
    /// doesn't know becomes "none", and null becomes an empty text.
    /// </summary>
    public static string Name(this TricksTable table, object? value) => value switch
    {
        IAttribute attribute => $"{AttributeNames[attribute.Name]} = {table.Name(attribute.Value)}",
        EntityID id => table.Match.Entities.TryGetValue(id, out var entity) ? NameOf(entity) : "none",
        AccountID id => table.Match.PlayersMap[id].PlayerName,
        LocalizableText text => $"'{text.ID.Replace("tricks.vesk.actions.", "")}'",
        EndOfRoundEffectEntry round => $"{round.tricksWon} tricks",
        string text => text,
        IDictionary map => $"[{string.Join(" ", map.Keys.Cast<object>().Select(key => $"{table.Name(key)}: {table.Name(map[key])}"))}]",
        IEnumerable list => $"[{string.Join(" ", list.Cast<object>().Select(table.Name))}]",
        _ => $"{value}",
    };

    /// <summary>
    /// Cards and players are recognized first. Anything else directly below a player gets the
    /// owner's name in front, so that a pile called "Hand" would read "Ann.Hand" and not be
    /// confused with Bob's.
    /// </summary>
    private static string NameOf(Entity entity) => entity switch
    {
        TricksEntity card => Cards.Text(card),
        TricksPlayer player => player.PlayerName,
        { Parent: TricksPlayer owner } => $"{owner.PlayerName}.{entity.Name}",
        _ => entity.Name,
    };
}

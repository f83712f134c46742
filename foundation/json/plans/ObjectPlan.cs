/*
 * Writes and reads class instances member by member, from a member list fixed when the plan is
 * made. Write asks the walker whether to enter the object, puts an envelope around messages and
 * leaves the rest to WriteMembers. Read first settles the class, by envelope or by hint, and then
 * lets ConsumeObject of that class's plan create the instance and fill it with the help of Find.
 * Anything that isn't an object goes to Convert.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using Vesk.json.exceptions;

namespace Vesk.json;

/// <summary>
/// Objects travel as their members. Messages lie in an envelope that names their class, and members of a type-hinted
/// family name theirs at the end.
/// </summary>
internal sealed class ObjectPlan<T> : TypePlan<T>
{
    private readonly MemberPlan[] members = [.. ZyvJsonResolverStrategy.Members(typeof(T)).Select(MemberPlan.Of)];
    private readonly string? messageName = TypeHelper.MessageNameFromType(typeof(T));
    private readonly string? hintingField = (TypeHelper.GetAttribute(typeof(T), ZyvModelAnalyzer.TypeHintingAttributeType) as TypeHintingAttribute)?.HintingField;
    private readonly Func<object>? construct = typeof(T).IsAbstract ? null : Accessors.Constructor(typeof(T));

    public override void Write(ZyvModelWalker walker, T value)
    {
        // If Enter declines, nothing is written here; Leave belongs only to an Enter that returned
        // true.
        if (!walker.Enter(value!))
            return;

        if (messageName is null)
        {
            WriteMembers(walker, value!);
        }
        else
        {
            walker.Tokens.WriteStartObject();
            walker.Tokens.WriteString("name"u8, messageName);
            walker.Tokens.WritePropertyName("value"u8);
            WriteMembers(walker, value!);
            walker.Tokens.WriteEndObject();
        }
        walker.Leave();
    }

    private void WriteMembers(ZyvModelWalker walker, object owner)
    {
        // A message is already named by its envelope. Otherwise the class name is added last,
        // unless the member called hintingField was written itself; a null one is left out, so the
        // name is still added.
        var needsHint = hintingField is not null && messageName is null;
        walker.Tokens.WriteStartObject();
        foreach (var member in members)
        {
            // Write must stand first in the condition, because it does the writing and a false
            // term before it would skip the member.
            if (member.Write(walker, owner) && needsHint && member.Name == hintingField)
                needsHint = false;
        }
        if (needsHint)
            walker.Tokens.WriteString(hintingField!, typeof(T).Name);
        walker.Tokens.WriteEndObject();
    }

    public override T? Read(MorePeekableStream tokens)
    {
        if (tokens.NextKind != JsonTokenType.StartObject)
            return Convert(tokens.Pop());

        // An envelope whose class doesn't fit T isn't opened: its "name" and "value" are then
        // looked up as members of T.
        if (ZyvModelAnalyzer.PeekMessage(tokens) is { } message)
        {
            return typeof(T).IsAssignableFrom(message)
                ? (T?)ZyvModelAnalyzer.ConsumeServerHintedValue(tokens, message)
                : (T?)ConsumeObject(tokens);
        }
        if (hintingField is not null && messageName is null)
        {
            var hinted = ZyvModelAnalyzer.PeekHintedClass(tokens, typeof(T), hintingField);
            // A hint that names T itself, or a class that can't stand for a T, changes nothing and
            // the object is read as T.
            if (hinted != typeof(T) && typeof(T).IsAssignableFrom(hinted))
                return (T?)TypePlans.Of(hinted).ConsumeObject(tokens);
        }
        return (T?)ConsumeObject(tokens);
    }

    public override object? ConsumeObject(MorePeekableStream tokens)
    {
        // Envelopes lead here without passing Read, so the kind of the token is checked again; a
        // null in the envelope gives the default.
        if (tokens.NextKind != JsonTokenType.StartObject)
            return Convert(tokens.Pop());
        if (typeof(T).IsAbstract)
            throw new ZyvModelAnalysisException(typeof(T));

        // Without a constructor to call, an object starts with nothing but what the text says.
        var owner = construct?.Invoke() ?? RuntimeHelpers.GetUninitializedObject(typeof(T));
        var expected = 0;
        tokens.Pop();
        while (tokens.NextKind == JsonTokenType.PropertyName)
        {
            var member = Find(tokens.Pop().Utf8, ref expected);
            if (member is null)
                tokens.Skip();
            else
                member.Read(tokens, owner);
        }
        // Takes the token that ended the loop, the end of the object.
        tokens.Pop();
        return owner;
    }

    /// <summary>Members mostly come in the order in which we write them, so the search begins behind the last one found.</summary>
    private MemberPlan? Find(ReadOnlySpan<byte> name, ref int expected)
    {
        // With members a, b, c and the text a, c, the first search compares once and leaves
        // expected at 1; the second tries b, finds c and wraps to 0. An unknown name goes full
        // circle and leaves expected unchanged. Without members the loop never touches the array.
        for (var tried = 0; tried < members.Length; tried++)
        {
            var member = members[expected];
            expected = expected + 1 == members.Length ? 0 : expected + 1;
            if (name.SequenceEqual(member.Utf8Name))
                return member;
        }
        return null;
    }

    private static T? Convert(Token token)
    {
        if (token.Kind == JsonTokenType.Null)
            return default;
        if (token.IsPrimitive && TypeHelper.TryConvertTo(token.Value!, typeof(T), out var value))
            return (T)value;
        throw new ZyvModelAnalysisException(typeof(T), token, ZyvModelAnalyzer.ErrorExpectedObject);
    }
}

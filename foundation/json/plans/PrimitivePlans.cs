/*
 * Holds one ready plan for each type in its table, and TypePlans asks for it through Find before
 * it tries other kinds of plan. The number types share NumberPlan, which gets the fitting writer
 * call as a delegate; the others have classes of their own. Read takes its value from the stream
 * and returns it or throws. UntypedPlan goes by the next token and leads back into TypePlans and
 * ZyvModelAnalyzer for objects and arrays.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using Vesk.json.exceptions;

namespace Vesk.json;

/// <summary>
/// The plans of single values. Reading forgives what loses nothing: a number may stand in a text, and a text may be
/// given as a number.
/// </summary>
internal static class PrimitivePlans
{
    /// <summary>
    /// These plans keep no state between calls, so one instance serves all readers and writers. The
    /// small integer types are widened to int, which loses nothing, as Utf8JsonWriter has no
    /// overloads for them.
    /// </summary>
    private static readonly Dictionary<Type, TypePlan> plans = new()
    {
        [typeof(object)] = new UntypedPlan(),
        [typeof(string)] = new TextPlan(),
        [typeof(bool)] = new BooleanPlan(),
        [typeof(Guid)] = new GuidPlan(),
        [typeof(byte)] = new NumberPlan<byte>((tokens, value) => tokens.WriteNumberValue((int)value)),
        [typeof(sbyte)] = new NumberPlan<sbyte>((tokens, value) => tokens.WriteNumberValue((int)value)),
        [typeof(short)] = new NumberPlan<short>((tokens, value) => tokens.WriteNumberValue((int)value)),
        [typeof(ushort)] = new NumberPlan<ushort>((tokens, value) => tokens.WriteNumberValue((int)value)),
        [typeof(int)] = new NumberPlan<int>((tokens, value) => tokens.WriteNumberValue(value)),
        [typeof(uint)] = new NumberPlan<uint>((tokens, value) => tokens.WriteNumberValue(value)),
        [typeof(long)] = new NumberPlan<long>((tokens, value) => tokens.WriteNumberValue(value)),
        [typeof(ulong)] = new NumberPlan<ulong>((tokens, value) => tokens.WriteNumberValue(value)),
        [typeof(decimal)] = new NumberPlan<decimal>((tokens, value) => tokens.WriteNumberValue(value)),
        [typeof(float)] = new NumberPlan<float>((tokens, value) =>
        {
            // WriteNumberValue throws for NaN and the infinities, so they leave as texts such as
            // "NaN", which NumberPlan.Read can parse again.
            if (float.IsFinite(value))
                tokens.WriteNumberValue(value);
            else
                WriteNotFinite(tokens, value);
        }),
        [typeof(double)] = new NumberPlan<double>((tokens, value) =>
        {
            // The same split as for float: positive infinity leaves as the text "Infinity".
            if (double.IsFinite(value))
                tokens.WriteNumberValue(value);
            else
                WriteNotFinite(tokens, value);
        }),
    };

    /// <summary>
    /// Only the exact type counts: int? or an enumeration gives null, and TypePlans goes on to its
    /// other tests.
    /// </summary>
    public static TypePlan? Find(Type type) => plans.GetValueOrDefault(type);

    // JSON has no such numbers. One of them must not cost the whole save.
    private static void WriteNotFinite(Utf8JsonWriter tokens, double value) =>
        tokens.WriteStringValue(value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// T is found by static TryParse calls on INumber&lt;T&gt;, so one Read serves all number types
    /// and each keeps its own range.
    /// </summary>
    private sealed class NumberPlan<T>(Action<Utf8JsonWriter, T> write) : TypePlan<T> where T : struct, INumber<T>
    {
        public override void Write(ZyvModelWalker walker, T value) => write(walker.Tokens, value);

        public override T Read(MorePeekableStream tokens)
        {
            var token = tokens.Pop();
            if (token.Kind == JsonTokenType.Null)
                return default;
            // The first attempt takes plain integers such as -12, the second also fractions and
            // exponents. For an int, 1e3 gives 1000 while 1.5 fails both and ends in the
            // exception, as 300 does for a byte.
            if (token.Kind is JsonTokenType.Number or JsonTokenType.String
                && (T.TryParse(token.Utf8, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
                    || T.TryParse(token.Utf8, NumberStyles.Float, CultureInfo.InvariantCulture, out number)))
                return number;
            throw new ZyvModelAnalysisException(typeof(T), token);
        }
    }

    private sealed class BooleanPlan : TypePlan<bool>
    {
        public override void Write(ZyvModelWalker walker, bool value) => walker.Tokens.WriteBooleanValue(value);

        public override bool Read(MorePeekableStream tokens)
        {
            var token = tokens.Pop();
            // Null counts as false. A text must be "true" or "false", in any casing; a number is
            // refused.
            return token.Kind switch
            {
                JsonTokenType.True => true,
                JsonTokenType.False or JsonTokenType.Null => false,
                JsonTokenType.String when bool.TryParse(token.Text, out var value) => value,
                _ => throw new ZyvModelAnalysisException(typeof(bool), token),
            };
        }
    }

    private sealed class TextPlan : TypePlan<string>
    {
        public override void Write(ZyvModelWalker walker, string value) => walker.Tokens.WriteStringValue(value);

        public override string? Read(MorePeekableStream tokens)
        {
            var token = tokens.Pop();
            // Arrays and objects can't become a text. Null is told apart below, so that it stays
            // null and doesn't turn into a text.
            if (!token.IsPrimitive)
                throw new ZyvModelAnalysisException(typeof(string), token);
            return token.Kind == JsonTokenType.Null ? null : token.Text;
        }
    }

    private sealed class GuidPlan : TypePlan<Guid>
    {
        public override void Write(ZyvModelWalker walker, Guid value) => walker.Tokens.WriteStringValue(value);

        public override Guid Read(MorePeekableStream tokens)
        {
            var token = tokens.Pop();
            // A text that is no Guid makes Guid.Parse throw a FormatException, which ZyvJsonReader
            // wraps like other failures.
            return token.Kind == JsonTokenType.Null ? Guid.Empty : Guid.Parse(token.Text);
        }
    }

    /// <summary>For members that may hold anything. What is written keeps its class only if it is a message.</summary>
    private sealed class UntypedPlan : TypePlan<object>
    {
        /// <summary>
        /// By the rule of TypePlan&lt;T&gt;.Write the value is exactly an object here, which has no
        /// members, so an empty object says everything.
        /// </summary>
        public override void Write(ZyvModelWalker walker, object value)
        {
            walker.Tokens.WriteStartObject();
            walker.Tokens.WriteEndObject();
        }

        /// <summary>
        /// The envelope must be tried before the plain object. With a registered X,
        /// {"name":"X","value":{}} gives an X; with an unknown X it gives a dictionary with the
        /// keys name and value. PeekMessage takes no tokens, so the second case still starts at the
        /// brace.
        /// </summary>
        public override object? Read(MorePeekableStream tokens) => tokens.NextKind switch
        {
            JsonTokenType.StartObject when ZyvModelAnalyzer.PeekMessage(tokens) is { } message =>
                ZyvModelAnalyzer.ConsumeServerHintedValue(tokens, message),
            JsonTokenType.StartObject => TypePlans.Of<Dictionary<string, object?>>().Read(tokens),
            JsonTokenType.StartArray => WithCommonClass(TypePlans.Of<object?[]>().Read(tokens)!),
            _ => tokens.Pop().Value,
        };

        /// <summary>Texts become an array of texts and so on, which is what whoever put them there had.</summary>
        private static Array WithCommonClass(object?[] items)
        {
            // An empty array, a null anywhere or mixed classes leave the object array as it is:
            // ["a","b"] becomes a string array, ["a",null] doesn't.
            if (items is not [{ } first, ..] || !items.All(item => item?.GetType() == first.GetType()))
                return items;

            var typed = Array.CreateInstance(first.GetType(), items.Length);
            // Array.Copy unboxes on the way, so boxed numbers or booleans fit into an array of
            // their value type.
            Array.Copy(items, typed, items.Length);
            return typed;
        }
    }
}

/*
 * Writes a pair as a JSON array, passing each item back to the walker so that it is written by its
 * own type.
 */
using System.Runtime.CompilerServices;

namespace Vesk.json.tokenizers;

/// <summary>A pair travels as an array of two.</summary>
public sealed class Tuple2Tokenizer() : ZyvTypeTokenizer(typeof(Tuple<,>), typeof(ValueTuple<,>))
{
    public override bool Tokenize(ZyvModelWalker walker, object value)
    {
        // ITuple covers both Tuple and ValueTuple; other lengths are declined before anything is
        // written.
        if (value is not ITuple { Length: 2 } pair)
            return false;
        walker.Tokens.WriteStartArray();
        walker.GetTokens(pair[0]);
        walker.GetTokens(pair[1]);
        walker.Tokens.WriteEndArray();
        return true;
    }
}

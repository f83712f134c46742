using Vesk.json;
using zyv.core.trellServer;

namespace zyv.core.networking.trellServer;

/// <summary>Writes a <see cref="TrellTime"/> as the bare number from which <see cref="TrellTimeConverter"/> reads it.</summary>
public sealed class TrellTimeTokenizer() : ZyvTypeTokenizer(typeof(TrellTime))
{
    public override bool Tokenize(ZyvModelWalker walker, object value)
    {
        walker.Tokens.WriteNumberValue(((TrellTime)value).timestamp);
        return true;
    }
}

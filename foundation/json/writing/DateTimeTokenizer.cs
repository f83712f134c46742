namespace Vesk.json.tokenizers;

/// <summary>A time travels as its milliseconds since 1970, without regard to time zones.</summary>
public sealed class DateTimeTokenizer() : ZyvTypeTokenizer(typeof(DateTime))
{
    public override bool Tokenize(ZyvModelWalker walker, object value)
    {
        if (value is not DateTime dateTime)
            return false;
        walker.Tokens.WriteNumberValue(TypeHelper.ToUnixTimeMilliseconds(dateTime));
        return true;
    }
}

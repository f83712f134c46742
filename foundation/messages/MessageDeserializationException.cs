/// <summary>A message arrived whole, but it can't become an object of its class.</summary>
public class MessageDeserializationException(string message, Dictionary<string, object?> json) : Exception(message)
{
    /// <summary>The message as it was read, for the log.</summary>
    public readonly Dictionary<string, object?> OriginalJSON = json;
}

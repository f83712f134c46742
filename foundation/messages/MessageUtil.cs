using Vesk.json;

/// <summary>Answers what a message is called for code that has nothing else to do with JSON.</summary>
public static class MessageUtil
{
    public static readonly Type ZyvJsonMessageAttributeType = typeof(ZyvJsonMessageAttribute);

    public static string? MessageNameFromType(Type? messageType) => TypeHelper.MessageNameFromType(messageType);
    public static string? MessageName(object? message) => TypeHelper.MessageName(message);
}

namespace Vesk.messages;

/// <summary>Tells the clients that the opening hands are settled.</summary>
public class PostMulligan : GameMessage;

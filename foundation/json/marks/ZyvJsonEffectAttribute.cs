namespace Vesk.json;

/// <summary>Marks a message that is played as an effect. Wherever messages are meant, effects are as well.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ZyvJsonEffectAttribute : ZyvJsonMessageAttribute;

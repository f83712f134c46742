using Vesk.json;
using Vesk.messages.effect;
using Vesk.utils.ids;

namespace zyv.core.match.effects;

/// <summary>One entity takes aim at another.</summary>
public class AttackEffect : EffectMessage
{
    [JsonName("attackerID")] public EntityID? AttackerID;
    [JsonName("defenderID")] public EntityID? DefenderID;
    [JsonName("effectType")] public string? EffectType;
}

/// <summary>It aims at these no longer.</summary>
public class ClearAttackEffect : EffectMessage
{
    [JsonName("attackerID")] public EntityID? AttackerID;
    [JsonName("defenderList")] public EntityID[]? DefenderList;
    [JsonName("effectType")] public string? EffectType;
}

/// <summary>Another entity takes over the attack.</summary>
public class SwapAttackerEffect : EffectMessage
{
    [JsonName("oldAttackerID")] public EntityID? OldAttackerID;
    [JsonName("newAttackerID")] public EntityID? NewAttackerID;
}

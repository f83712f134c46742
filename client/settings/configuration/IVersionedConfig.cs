using System.Diagnostics.CodeAnalysis;
using Vesk.utils;

namespace zyv.core.settings.config;

/// <summary>Where settings that the game only reads get their texts.</summary>
public interface IVersionedConfig : IVersionedModel
{
    /// <summary>False when the key is missing or has an empty text.</summary>
    bool Get(string key, [NotNullWhen(true)] out string? value);
}

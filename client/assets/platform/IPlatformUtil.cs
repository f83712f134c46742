namespace zyv.core.platformdependent;

/// <summary>Decides which kind of device the game runs on, such as a tablet or a phone. A kind is a small number.</summary>
public interface IPlatformUtil
{
    /// <summary>The name of each kind, at its number.</summary>
    string[] Platforms { get; }

    uint CurrentPlatform { get; set; }

    /// <summary>Stands in for a kind that has no look of its own.</summary>
    uint DefaultPlatform { get; }

    string CurrentPlatformAsString { get; }
}

/// <summary>Marks the game's own <see cref="IPlatformUtil"/>: a public class that can be made without arguments.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class PlatformUtilAttribute : Attribute;

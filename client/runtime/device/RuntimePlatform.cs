namespace zyv.core;

/// <summary>What the program runs on. The names go to servers as they stand.</summary>
public enum RuntimePlatform
{
    Linux,
    MacOS,
    Windows,
    Android,
    Switch = 32,
}

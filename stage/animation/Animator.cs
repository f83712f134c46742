namespace Stage.Animation;

/// <summary>Plays the states of an object; what shows is chosen by setting its parameters.</summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, bool> flags = [];

    public void SetBool(string name, bool value) => flags[name] = value;

    public bool GetBool(string name) => flags.GetValueOrDefault(name);
}

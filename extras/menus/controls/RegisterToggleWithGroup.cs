using Stage;
using Stage.UI;
using zyv.core;

namespace marro;

/// <summary>For a toggle in a template of its own, which can't name the group of the list that it will be put into.</summary>
public sealed class RegisterToggleWithGroup : Component, IOnStarted
{
    public void OnStarted() => this.GetComponentOrThrow<Toggle>().Group = GetAbove<ToggleGroup>();
}

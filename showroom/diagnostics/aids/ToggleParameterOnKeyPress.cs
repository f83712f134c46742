using Stage;
using Stage.Animation;
using Stage.Input;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>Flips a flag of the animator beside it when keys that were held together are let go.</summary>
internal sealed class ToggleParameterOnKeyPress : Component, IEveryFrame
{
    [Authored] public List<Key> KeyCombination = [];

    [Authored] public string ParameterName = "ComboPressed";

    public void EveryFrame()
    {
        if (!KeyCombination.Exists(Keyboard.WasReleased) || !KeyCombination.TrueForAll(static key => Keyboard.IsHeld(key) || Keyboard.WasReleased(key)))
            return;
        var animator = this.GetComponentOrThrow<Animator>();
        animator.SetBool(ParameterName, !animator.GetBool(ParameterName));
    }
}

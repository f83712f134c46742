using marro;
using Stage;
using zyv.core;
using zyv.core.input.compositeModule;

namespace localization;

/// <summary>Beside a <see cref="GlxLocalizer"/>: lets its label speak of what the player holds in their hands.</summary>
public sealed class NotifiedInputTypeLocSwapper : NotifiedObserver<InputModuleTypeNotifier>
{
    [Authored] public string mouseOrTouchLoc = "";
    [Authored] public string gamepadLoc = "";

    private GlxLocalizer localizer = null!;

    protected override void start() => localizer = this.GetComponentOrThrow<GlxLocalizer>();

    protected override void dirtyUpdate() => localizer.LocKey = Notifier.IsGamepad ? gamepadLoc : mouseOrTouchLoc;
}

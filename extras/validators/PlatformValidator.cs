using Stage;
using zyv.core;

namespace validators;

/// <summary>Holds on some kinds of device only.</summary>
public sealed class PlatformValidator : Component, IValidator, IOnCreated
{
    [Authored]
    public bool Mobile;

    [Authored]
    public bool Desktop;

    [Authored]
    public bool NintendoSwitch;

    /// <summary>Never met: nothing is built for it yet. So it is with <see cref="XBOX"/>.</summary>
    [Authored]
    public bool Playstation;

    [Authored]
    public bool XBOX;

    [Authored]
    public bool Editor = true;

    public bool Valid { get; set; }

    public void OnCreated() => Valid = (Editor && ZYVApplication.isEditor)
        || (Mobile && ZYVApplication.isMobilePlatform)
        || (Desktop && ZYVApplication.isDesktop)
        || (NintendoSwitch && ZYVApplication.platform == RuntimePlatform.Switch);
}

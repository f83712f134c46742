using marro.src.platform;
using zyv.core.platformdependent;

namespace Tests;

/// <summary>A host that is a phone until a test says otherwise. The default platform is the tablet.</summary>
public abstract class PlatformTest : StageTest
{
    protected const uint Tablet = VornPlatformUtil.TABLET;
    protected const uint Phone = VornPlatformUtil.PHONE;
    protected const uint Desktop = VornPlatformUtil.DESKTOP;

    [SetUp]
    public void BeAPhone() => PlatformUtil.CurrentPlatform = Phone;
}

using vorn.src.preferences;
using zyv.core.appirater;

namespace Tests;

public sealed class AppiraterHandlerTests : ClientTest, IRatingDialog
{
    private int timesShown;

    [TestCase(0, 2, 0, 2)]
    [TestCase(0, 3, 1, 0)]
    [TestCase(7, 1, 1, 0)]
    public void Every_third_start_asks_for_a_rating(int before, int starts, int asked, int after)
    {
        timesShown = 0;
        AppiraterHandler.Dialog = this;
        Prefs.SignificantEventCount.Set(before);
        for (var start = 0; start < starts; start++)
            AppiraterHandler.UpdateSignificantEventCount(Prefs.SignificantEventCount);

        Assert.That((timesShown, (int)Prefs.SignificantEventCount), Is.EqualTo((asked, after)));
    }

    void IRatingDialog.Launch(RatingTexts texts) { }

    void IRatingDialog.ChangeLanguage(RatingTexts texts) { }

    void IRatingDialog.Show() => timesShown++;

    void IRatingDialog.Reset() { }
}

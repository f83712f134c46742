/*
 * Gives tests of event bodies a fixed environment and a short notation for the JSON they expect.
 * AssertBody sets time zone, platform, device id and version, only then makes the event, and
 * compares its body with the expected text that Whole has expanded. The nested Collector supplies
 * the game's name and hides the namespace's class of the same name in derived tests.
 */
using System.Runtime.InteropServices;
using System.Web;
using analytics;
using Microsoft.Extensions.Time.Testing;
using Tests.Progress;
using vorn.analytics.messages;
using zyv.core;

namespace Tests;

/// <summary>What the collector reads, to the letter: others evaluate it, and nobody would notice a key that was renamed.</summary>
public abstract class EventBodiesTest : ProgressTest
{
    /// <summary>
    /// Takes a delegate because events may read the environment in their constructors, so they must
    /// be made after it is set. The zone is two hours off UTC: a timestamp wrongly taken from local
    /// time would differ by 7,200,000 ms.
    /// </summary>
    private protected void AssertBody(string expected, Func<IAnalyticsMessage> make)
    {
        ((FakeTimeProvider)Host.Time).SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(2), null, null));
        ZYVApplication.PretendedPlatform = RuntimePlatform.Windows;
        ZYVPlayerPrefs.SetString("DeviceID", "device 1");
        ClientVersion.Version = "1.2.3";

        var body = make().body(new Collector());

        // A leading % is no part of the body: it marks one that is sent URL-encoded and is cut off
        // before comparing.
        if (expected[0] == '%')
            (expected, body) = (expected[1..], Unescaped(body));
        Assert.That(body, Is.EqualTo(Whole(expected)));
    }

    /// <summary>
    /// Apostrophes turn into quotation marks last, because the texts put in for the placeholders
    /// contain them too. An expected value therefore can't hold a literal apostrophe.
    /// </summary>
    protected static string Whole(string expected) => expected
        .Replace("<hardware>", "'device_id':'device 1','os':'<system>','memory_size':8192,'device_type':'Desktop','device_model':'Computer','language':'en_US','client_version':'1.2.3'")
        .Replace("<generation>", "'deviceGeneration':'<chip> & none (0)','qualitySetting':2")
        .Replace("<screen>", "'screenWidth':1280,'screenHeight':800,'screenDpi':-1,'screenDiagonalInches':-1")
        .Replace("<device>", "'deviceId':'device 1'")
        .Replace("<ann>", "{'name':'Ann','isHuman':true,'aiLevel':0,'metadata':{},'accountID':'00000000-0000-0000-0000-00000000000a'}")
        .Replace("<computer>", "{'name':'Computer','isHuman':false,'aiLevel':2,'metadata':{},'accountID':'00000000-0000-0000-0000-00000000000b'}")
        .Replace("<development>", ZYVApplication.isDevelopmentBuild ? "true" : "false")
        .Replace("<system>", RuntimeInformation.OSDescription)
        .Replace("<chip>", RuntimeInformation.ProcessArchitecture.ToString())
        .Replace('\'', '"');

    private protected static AveragedPerformanceMetric Rates(params int[] samples)
    {
        var rates = new AveragedPerformanceMetric();
        foreach (var sample in samples)
            rates.Sample(sample);
        return rates;
    }

    /// <summary>
    /// Looks at the encoded form first, since decoding would leave a body that was never encoded
    /// nearly unchanged and hide the mistake. The space in "device 1" has to arrive as a plus.
    /// </summary>
    private static string Unescaped(string body)
    {
        Assert.That(body, Does.StartWith("%7b%22game%22%3a%22").And.Contain("device+1"));
        return HttpUtility.UrlDecode(body);
    }

    protected sealed class Collector : DefaultAnalyticsManager
    {
        public override string game() => "pilk";
    }
}

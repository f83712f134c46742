using Services;

namespace Tests;

/// <summary>The moments of an evening in which a service may begin to fail.</summary>
internal enum Moment
{
    BeforeTheLogin,
    AtTheQuestion,
    InMidGame,
    RoundTheLastCard,
    OnTheWayOut,
    WhenSomebodyGivesUp,
    OnLeavingATable,
    WhileSheIsAway,
    OnTheOtherDevice,
}

/// <summary>From some moment on, a service gives the same answer to whatever it is asked, for seconds or minutes.</summary>
/// <remarks>It never does what it is asked then. So no answer is lost of which only the service could know.</remarks>
/// <param name="answer">A status, or one of the two below.</param>
internal sealed class Outage(StandIn services, IReadOnlyList<string> endpoints, string answer, Random random)
{
    public const string Page = "a web page";
    public const string Silence = "nothing";

    private readonly Moment moment = random.OneOf<Moment>();
    private readonly float delay = random.OnceIn(2) ? 0 : 3 * random.NextSingle();
    private readonly float length = random.OneOf([3f, 12, 40, 100]) * (0.5f + random.NextSingle());
    private float? sinceMoment;

    public bool IsRunning => sinceMoment <= delay + length;

    public void Reach(Moment now) => sinceMoment = now == moment ? 0 : sinceMoment;

    public void Pass(float seconds)
    {
        if (!IsRunning)
            return;
        var before = sinceMoment;
        sinceMoment += seconds;
        if (before <= delay && sinceMoment > delay)
            Begin();
        if (!IsRunning)
            services.Mend();
    }

    public override string ToString() => $"{string.Join(", ", endpoints)}: {answer} for {length:0} s, {moment}";

    private void Begin()
    {
        services.Slowness = Timeout.InfiniteTimeSpan;
        foreach (var endpoint in endpoints)
        {
            if (answer is Page or Silence)
                services.Break(answer == Page ? Fault.Garbled : Fault.Slow, endpoint);
            else
                services.Refuse(endpoint, int.Parse(answer));
        }
    }
}

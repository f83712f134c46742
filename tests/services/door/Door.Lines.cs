/*
 * Runs the websocket endpoints of the door and lets a test break each by name. Converse accepts a
 * connection, has the endpoint's owner made for it, passes on frames until the line ends, and then
 * tells the owner. Faults are looked up anew at each step, so one that is set in the middle of a
 * conversation affects the next frame. The lock on Turn guards both collections and all calls to
 * owners.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Services;

// Websockets, which stay open while faults come and go.
internal sealed partial class Door
{
    /// <summary>Sent by scripted peers: a test breaks the services for the game, not for them.</summary>
    public const string SparedHeader = "spared-of-faults";

    /// <summary>
    /// Holds only open lines that faults may hit; spared ones are never listed, so CutBrokenLines
    /// can't reach them.
    /// </summary>
    private readonly List<(string Endpoint, Line Line)> lines = [];
    private readonly Dictionary<string, IRoad> roads = [];

    /// <param name="name">By which it can be broken.</param>
    /// <param name="apology">The frame that it answers with when it can't serve.</param>
    /// <param name="open">Is handed each new line, and gives what hears its frames.</param>
    public void Socket(string name, string route, string apology, Func<Line, ILineOwner> open)
    {
        faults.Know(name);
        routes.MapGet(route, context => Converse(context, name, apology, open));
    }

    /// <summary>For connections to come.</summary>
    public void Reroute(string name, IRoad road)
    {
        lock (Turn)
            roads[faults.Known(name)] = road;
    }

    private async Task Converse(HttpContext context, string name, string apology, Func<Line, ILineOwner> open)
    {
        var isSpared = context.Request.Headers.ContainsKey(SparedHeader);
        var wire = WireOf(context);
        if (!context.WebSockets.IsWebSocketRequest || RefusalNow() is not null)
        {
            // The fallback serves plain requests that ask for no websocket, and a fault that was
            // lifted between the two looks.
            context.Response.StatusCode = RefusalNow() ?? StatusCodes.Status503ServiceUnavailable;
            return;
        }
        if (FaultNow() == Fault.Slow)
            await Dawdle(context);

        wire.BecomeSocket();
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        Line line;
        ILineOwner owner;
        lock (Turn)
        {
            line = new Line(context, socket, wire, isSpared ? null : roads.GetValueOrDefault(name), time);
            owner = open(line);
            if (!isSpared)
                lines.Add((name, line));
        }
        try
        {
            await line.Listen(Hear);
        }
        finally
        {
            // Runs even if listening fails, so no dead line stays listed and the owner always
            // learns of the end.
            lock (Turn)
            {
                lines.Remove((name, line));
                owner.HangUp();
            }
        }
        await line.SayGoodbye();

        Fault? FaultNow() => isSpared ? null : faults.Of(name);

        // The Refusing fault wins with 503; otherwise a refusal set for this name gives its own
        // status.
        int? RefusalNow() => FaultNow() == Fault.Refusing ? StatusCodes.Status503ServiceUnavailable : isSpared ? null : faults.RefusalOf(name)?.Status;

        async Task Hear(string frame)
        {
            if (RefusalNow() is not null)
            {
                // The handshake is over and no status can be sent any more, so the refusal must be
                // a frame.
                line.Say(apology);
                return;
            }
            switch (FaultNow())
            {
                // A slow frame still reaches the owner after the wait, while a cut or garbled one
                // never does.
                case Fault.Slow:
                    await Dawdle(context);
                    break;
                case Fault.Cut:
                    line.Cut();
                    return;
                case Fault.Garbled:
                    line.Say(WebPage);
                    return;
            }
            lock (Turn)
                owner.Hear(frame);
        }
    }

    private void CutBrokenLines()
    {
        // Covers lines that are silent: without it, a cut would show only when the peer sends its
        // next frame.
        lock (Turn)
            lines.FindAll(each => faults.Of(each.Endpoint) == Fault.Cut).ForEach(each => each.Line.Cut());
    }
}

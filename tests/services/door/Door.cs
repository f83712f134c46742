using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Routing;
using Services.Wires;

namespace Services;

/// <summary>
/// Where all requests come in. It plays the faults that are switched on, and lets the services handle one request at a time: so
/// none of them needs locks.
/// </summary>
internal sealed class Door(IEndpointRouteBuilder routes, AccountBook accounts, TimeProvider time)
{
    /// <summary>Sent by scripted peers: a test breaks the services for the game, not for them.</summary>
    public const string SparedHeader = "spared-of-faults";

    private const string WebPage = "<html><body>Welcome to the hotel! Please accept our terms.</body></html>";

    private readonly Dictionary<string, Fault> faults = [];
    private readonly Dictionary<string, Refusal> refusals = [];
    private readonly Dictionary<string, IRoad> roads = [];
    private readonly HashSet<string> endpoints = [];
    private readonly List<(string Endpoint, Line Line)> lines = [];

    /// <summary>Held while a service looks at what all of them share, or changes it.</summary>
    public Lock Turn { get; } = new();

    public TimeSpan Slowness { get; set; } = TimeSpan.FromMinutes(1);

    /// <param name="route">Its last part is the endpoint's name, by which it can be broken.</param>
    public void Get(string route, Func<Request, string> answer) => routes.MapGet(route, Handler(route, answer));

    /// <inheritdoc cref="Get"/>
    public void Post(string route, Func<Request, string> answer) => routes.MapPost(route, Handler(route, answer));

    public void Break(Fault fault, IReadOnlyCollection<string> names)
    {
        lock (Turn)
        {
            foreach (var name in Known(names))
                faults[name] = fault;
            if (fault == Fault.Cut)
                lines.FindAll(each => faults.ContainsKey(each.Endpoint)).ForEach(each => each.Line.Cut());
        }
    }

    public void Refuse(string name, Refusal refusal)
    {
        lock (Turn)
            refusals[Known([name]).Single()] = refusal;
    }

    /// <summary>For connections to come.</summary>
    public void Reroute(string name, IRoad road)
    {
        lock (Turn)
            roads[Known([name]).Single()] = road;
    }

    public void Mend()
    {
        lock (Turn)
        {
            faults.Clear();
            refusals.Clear();
        }
    }

    /// <param name="name">By which it can be broken.</param>
    /// <param name="apology">The frame that it answers with when it can't serve.</param>
    /// <param name="open">Is handed each new line, and gives what hears its frames.</param>
    public void Socket(string name, string route, string apology, Func<Line, ILineOwner> open)
    {
        endpoints.Add(name);
        routes.MapGet(route, context => Converse(context, name, apology, open));
    }

    private async Task Converse(HttpContext context, string name, string apology, Func<Line, ILineOwner> open)
    {
        if (!context.WebSockets.IsWebSocketRequest || FaultOf(context, name) == Fault.Refusing)
        {
            context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            return;
        }
        var wire = WireOf(context);
        if (FaultOf(context, name) == Fault.Slow)
            await wire.Hold(Slowness, time, context.RequestAborted);

        wire.BecomeSocket();
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var line = new Line(context, socket, wire, RoadOf(context, name), time);
        ILineOwner owner;
        lock (Turn)
        {
            owner = open(line);
            if (!IsSpared(context))
                lines.Add((name, line));
        }
        await line.Listen(Hear);
        lock (Turn)
        {
            lines.Remove((name, line));
            owner.HangUp();
        }

        async Task Hear(string frame)
        {
            switch (FaultOf(context, name))
            {
                case Fault.Slow:
                    await wire.Hold(Slowness, time, context.RequestAborted);
                    break;
                case Fault.Refusing:
                    line.Say(apology);
                    return;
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

    private Fault? FaultOf(HttpContext context, string name)
    {
        lock (Turn)
            return !IsSpared(context) && faults.TryGetValue(name, out var fault) ? fault : null;
    }

    private IRoad? RoadOf(HttpContext context, string name)
    {
        lock (Turn)
            return IsSpared(context) ? null : roads.GetValueOrDefault(name);
    }

    private static bool IsSpared(HttpContext context) => context.Request.Headers.ContainsKey(SparedHeader);

    private static Wire WireOf(HttpContext context) => (Wire)context.Features.GetRequiredFeature<IConnectionItemsFeature>().Items[typeof(Wire)]!;

    private IEnumerable<string> Known(IReadOnlyCollection<string> names) => names.Count == 0 ? endpoints : names.Select(name => endpoints.Contains(name)
        ? name
        : throw new ArgumentException($"There is no endpoint \"{name}\". There are {string.Join(", ", endpoints)}."));

    private RequestDelegate Handler(string route, Func<Request, string> answer)
    {
        var name = route[(route.LastIndexOf('/') + 1)..];
        endpoints.Add(name);
        return async context =>
        {
            switch (FaultOf(context, name))
            {
                case Fault.Slow:
                    await WireOf(context).Hold(Slowness, time, context.RequestAborted);
                    break;
                case Fault.Refusing:
                    context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
                    return;
                case Fault.Cut:
                    context.Response.ContentLength = 100;
                    await context.Response.WriteAsync("{\"");
                    await context.Response.Body.FlushAsync();
                    context.Abort();
                    return;
                case Fault.Garbled:
                    await context.Response.WriteAsync(WebPage);
                    return;
            }
            await Answer(context, name, answer);
        };
    }

    private async Task Answer(HttpContext context, string name, Func<Request, string> answer)
    {
        using var reader = new StreamReader(context.Request.Body);
        var form = context.Request.HasFormContentType ? await context.Request.ReadFormAsync() : null;
        var request = new Request(context.Request, form, form is null ? await reader.ReadToEndAsync() : "", accounts);
        string body;
        try
        {
            lock (Turn)
                body = refusals.TryGetValue(name, out var refusal) ? throw refusal : answer(request);
        }
        catch (Refusal refusal)
        {
            context.Response.StatusCode = refusal.Status;
            body = refusal.Body;
        }
        await context.Response.WriteAsync(body);
    }
}

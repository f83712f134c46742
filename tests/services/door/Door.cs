using System.Collections.Concurrent;
using System.Text;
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
internal sealed partial class Door(IEndpointRouteBuilder routes, AccountBook accounts, TimeProvider time)
{
    private const string WebPage = "<html><body>Welcome to the hotel! Please accept our terms.</body></html>";

    private readonly Faults faults = new();
    private readonly ConcurrentDictionary<string, int> visits = [];

    /// <summary>Held while a service looks at what all of them share, or changes it.</summary>
    public Lock Turn { get; } = new();

    public TimeSpan Slowness
    {
        get => faults.Slowness;
        set => faults.Slowness = value;
    }

    /// <param name="route">Its last part is the endpoint's name, by which it can be broken.</param>
    public void Get(string route, Func<Request, string> answer) => GetFile(route, request => Encoding.UTF8.GetBytes(answer(request)));

    /// <inheritdoc cref="Get"/>
    public void GetFile(string route, Func<Request, byte[]> answer) => routes.MapGet(route, Handler(route, answer));

    /// <inheritdoc cref="Get"/>
    public void Post(string route, Func<Request, string> answer) =>
        routes.MapPost(route, Handler(route, request => Encoding.UTF8.GetBytes(answer(request))));

    /// <inheritdoc cref="Faults.Break"/>
    public void Break(Fault fault, IReadOnlyCollection<string> names)
    {
        faults.Break(fault, names);
        CutBrokenLines();
    }

    public void Refuse(string name, Refusal refusal) => faults.Refuse(name, refusal);

    public void Mend() => faults.Mend();

    public int VisitsTo(string name) => visits.GetValueOrDefault(faults.Known(name));

    private RequestDelegate Handler(string route, Func<Request, byte[]> answer)
    {
        var name = route[(route.LastIndexOf('/') + 1)..].Trim('{', '*', '}');
        faults.Know(name);
        return async context =>
        {
            visits.AddOrUpdate(name, 1, static (_, count) => count + 1);
            switch (faults.Of(name))
            {
                case Fault.Slow:
                    await Dawdle(context);
                    break;
                case Fault.Refusing:
                    context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
                    return;
                case Fault.Cut:
                    context.Response.ContentLength = 100;
                    await context.Response.WriteAsync("{\"");
                    await context.Response.Body.FlushAsync();

                    // Whoever has read nothing of an answer may send the request once more.
                    await WireOf(context).Deliver();
                    context.Abort();
                    return;
                case Fault.Garbled:
                    await context.Response.WriteAsync(WebPage);
                    return;
            }
            await Answer(context, name, answer);
        };
    }

    private async Task Answer(HttpContext context, string name, Func<Request, byte[]> answer)
    {
        using var reader = new StreamReader(context.Request.Body);
        var form = context.Request.HasFormContentType ? await context.Request.ReadFormAsync() : null;
        var request = new Request(context.Request, form, form is null ? await reader.ReadToEndAsync() : "", accounts);
        byte[] body;
        try
        {
            lock (Turn)
                body = faults.RefusalOf(name) is { } refusal ? throw refusal : answer(request);
        }
        catch (Refusal refusal)
        {
            context.Response.StatusCode = refusal.Status;
            body = Encoding.UTF8.GetBytes(refusal.Body);
        }
        await context.Response.Body.WriteAsync(body);
    }

    /// <summary>As long as a slow service does. If that has no end, the client gives up, and nobody hears what it has asked.</summary>
    private async Task Dawdle(HttpContext context)
    {
        await WireOf(context).Hold(Slowness, time, context.RequestAborted);
        if (Slowness == Timeout.InfiniteTimeSpan)
            throw new OperationCanceledException(context.RequestAborted);
    }

    private static Wire WireOf(HttpContext context) => (Wire)context.Features.GetRequiredFeature<IConnectionItemsFeature>().Items[typeof(Wire)]!;
}

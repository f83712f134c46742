/*
 * Takes a world through one frame in a set sequence: scene changes and the clock, then input, game
 * steps, settling, drawing and clean-up. Run guards against re-entry and hands over to RunSteps,
 * which holds the sequence and calls RunFixedSteps and Settle on its way. The steps share the one
 * world, so moving a step changes what the later ones find there.
 */
namespace Stage;

/// <summary>The order of one frame. All of it runs in every frame, whether anything is drawn or not.</summary>
internal sealed class Frame(World world, MainThread mainThread, Host host)
{
    private const int MostRoundsToSettle = 4;

    private readonly Action readDevices = host.UpdateDevices;
    private readonly Action interfaceEvents = new Events.EventStep().Run;
    private readonly Action draw = host.Draw;
    /// <summary>
    /// Grows by whole fixed steps only, so time short of a full step carries over to the next
    /// frame.
    /// </summary>
    private double fixedStepsDoneUntil;
    private bool isRunning;

    public void Run(double seconds)
    {
        if (isRunning)
            throw new InvalidOperationException("A frame can't run within another one.");
        isRunning = true;
        try
        {
            RunSteps(seconds);
        }
        finally
        {
            // Cleared even when a step throws; otherwise every later frame would be refused as
            // nested.
            isRunning = false;
        }
    }

    private void RunSteps(double seconds)
    {
        world.SceneChanges.Run();
        Clock.Advance(seconds, host.LongestGameStep);
        Raise(readDevices);
        world.Layout.FitCanvases();
        mainThread.RunQueued();
        // Stays false through the fixed steps and RunEveryFrame, so the two Arrivals.Run calls in
        // this method see different values.
        world.Arrivals.IsFrameStepOver = false;
        world.Arrivals.Run();
        Raise(interfaceEvents);

        RunFixedSteps();
        world.Steps.RunEveryFrame();
        world.Arrivals.IsFrameStepOver = true;
        world.Tweens.Run(late: false);
        world.Routines.RunFrame();
        world.Steps.RunAnimations();
        world.Arrivals.Run();
        world.Tweens.Run(late: true);
        world.Steps.RunAfterEveryFrame();

        Settle();
        Raise(draw);
        world.Routines.RunEndOfFrame();
        // Settle's pass came before drawing and the end-of-frame routines, so this one follows
        // them.
        world.Destruction.Run();
    }

    /// <summary>Those who are destroyed or resized may make objects too, which must not be drawn before they have started.</summary>
    private void Settle()
    {
        var rounds = 0;
        do
        {
            world.Arrivals.Run();
            world.Destruction.Run();
            world.Layout.Run();
        }
        while (world.Arrivals.IsAnyWaiting && ++rounds < MostRoundsToSettle);
    }

    private void RunFixedSteps()
    {
        // May run no step or several: were a step 0.02 and 0.05 due, two would run and 0.01
        // remain.
        while (Clock.HasReached(fixedStepsDoneUntil + Clock.FixedStepLength, Clock.ExactTime))
        {
            fixedStepsDoneUntil += Clock.FixedStepLength;
            world.Steps.RunFixedStep();
            world.Routines.RunFixedStep();
        }
    }

    private static void Raise(Action? step)
    {
        if (step is not null)
            Callback.Run(step);
    }
}

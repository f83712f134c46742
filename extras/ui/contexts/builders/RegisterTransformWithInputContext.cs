/*
 * Looks for the registrar once a frame from its start on, and Event_Register then hands over this
 * object's transform. The builder with that id must have registered before, or the registrar only
 * logs an error.
 */
using System.Collections;
using Stage;
using zyv.core;

namespace lib.vesk.src.input.context;

/// <summary>Brings the controls below its object into the context of that id, when it is told to.</summary>
public sealed class RegisterTransformWithInputContext : Component, IOnStartedRoutine
{
    [Authored]
    internal string inputContextID = "";

    private MultiHeirarchicalInputContextRegistrar? inputContextRegistrar;

    public IEnumerator OnStarted()
    {
        if (inputContextID.Length == 0)
        {
            Log.Error("ID not set on transform to register!");
            yield break;
        }
        while (!Finder.TryFind(out inputContextRegistrar))
            yield return null;
    }

    public void Event_Register()
    {
        // The event may come before the search has succeeded; this lookup then throws if there is
        // no registrar.
        inputContextRegistrar = inputContextRegistrar.OrNone() ?? Finder.FindOrThrow<MultiHeirarchicalInputContextRegistrar>();
        inputContextRegistrar.RegisterTransformWithInputContextByID(inputContextID, transform);
    }
}

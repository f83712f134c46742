using System.Collections;
using Stage;

namespace zyv.core;

/// <summary>Something that the player or the system asks for and that others may refuse, such as the end of the program.</summary>
public abstract class Request
{
    public bool Denied { get; set; }

    public void Deny() => Denied = true;
}

/// <summary>Asks everybody concerned about a request.</summary>
public interface IEndorser<in T> where T : Request
{
    SceneObject gameObject { get; }

    Transform transform { get; }

    /// <summary>Yield the result to wait for the verdict, then read <see cref="Request.Denied"/>.</summary>
    Routine Endorse(T request);
}

/// <summary>Has a say in a kind of request.</summary>
public interface IRequestHandler<in T> where T : Request
{
    /// <summary>A routine that may take its time, to ask the player for example, and may call <see cref="Request.Deny"/>.</summary>
    IEnumerator Handle(T request);
}

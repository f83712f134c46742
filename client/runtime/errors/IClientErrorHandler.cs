namespace zyv.core;

/// <summary>Takes in what went wrong, to send it to the makers of the game for example. Called on the main thread.</summary>
public interface IClientErrorHandler
{
    /// <param name="additionalInfo">What the client was doing.</param>
    void HandleError(string errorMessage, string stackTrace, string additionalInfo);
}

using Vesk.json;

namespace Networking.selection.targetresponse;

/// <summary>Answers one step of a selection.</summary>
/// <remarks>
/// Each answer writes its class name itself, as a member called "name". The rules read answers as plain maps too, and find
/// the name there.
/// </remarks>
[TypeHinting("name")]
public abstract class TargetResponse;

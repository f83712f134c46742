namespace zyv.core;

/// <summary>Asks its subscribers before the program ends.</summary>
public sealed class ExitApplicationEndorser : SubscribableEndorser<ExitApplicationRequest>;

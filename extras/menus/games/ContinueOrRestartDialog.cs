namespace ravirorade.menus;

/// <summary>Asks whether to go on with a saved game: 0 is a new one, 1 the saved one.</summary>
public sealed class ContinueOrRestartDialog : MultiResultDialogInt;

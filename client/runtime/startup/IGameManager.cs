namespace zyv.core;

/// <summary>Marks a component that <see cref="GameManagers"/> hands out.</summary>
public interface IGameManager;

namespace Stage;

/// <summary>
/// Marks a component that shows where its object stands: when the object moves, the picture has to be drawn again.
/// </summary>
public interface IVisible;

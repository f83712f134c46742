namespace marro.drisk;

/// <summary>A part of a rig that must know the move for which the rig was made, before it plays.</summary>
public interface IConfigurableRootModule
{
    void Configure(MoveContext context);
}

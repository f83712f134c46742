using marro;
using Stage;
using zyv.core;

namespace Tests;

public abstract class PileKindTest : TableTest
{
    protected static Transform[] Slots(params float[] xs) =>
        [.. xs.Select(x => new SceneObject { new Transform { LocalPosition = new Vector3(x, 0, 0) } }.EnterScene().transform)];

    /// <summary>Where cards that come to those slots will lie in a pile that then holds so many.</summary>
    protected LocalTransform[] Aim(string pile, int newSize, params int[] slots)
    {
        var poses = new LocalTransform[slots.Length];
        Pile(pile).GetPositionsFor(new MoveContext { newSize = newSize, slots = [.. slots] }, poses);
        return poses;
    }
}

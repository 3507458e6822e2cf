namespace Housecat.Game.Props.Insects;

/// <summary>A creature that draws the bees away from the cat while it is covered in jam.</summary>
public interface IJamCovered
{
    bool IsInJam { get; }

    void BeeAttack();
}

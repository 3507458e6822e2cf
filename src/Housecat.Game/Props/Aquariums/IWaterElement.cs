namespace Housecat.Game.Props.Aquariums;

/// <summary>A part of a thing that is told when the thing goes into the aquarium's water and comes out.</summary>
public interface IWaterElement
{
    void OnDropInWater();

    void OnGetFromWater();
}

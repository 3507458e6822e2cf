namespace Housecat.Game.World.Surfaces;

/// <summary>Chooses the sounds of touches and collisions.</summary>
public enum SurfaceMaterial
{
    None = 0,
    Fabric = 1,
    Wood = 2,
    Stone = 3,
    Metal = 4,
    Glass = 5,
    Grass = 6,
}

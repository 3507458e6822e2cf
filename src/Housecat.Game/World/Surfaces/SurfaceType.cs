namespace Housecat.Game.World.Surfaces;

public enum SurfaceType
{
    None = 0,

    /// <summary>Fixed furniture, and props that are fixed for the moment.</summary>
    Static = 1,

    /// <summary>A free prop: the only kind that a paw can grab.</summary>
    Dynamic = 2,
    Ground = 3,

    /// <summary>The cat, as areas notice it at its feet.</summary>
    Player = 4,

    /// <summary>The watch that the cat wears. Areas notice it half way up the cat.</summary>
    CatWatch = 5,
}

namespace Housecat.Content.Kit;

/// <summary>What the skin of a food shows from near.</summary>
public enum FoodGrain
{
    /// <summary>Faint blotches and pores.</summary>
    Plain,

    /// <summary>Rows of fish scales.</summary>
    Scales,

    /// <summary>Veins and flecks of fat.</summary>
    Marbled,

    /// <summary>The pores of bread and cake, where they are cut or bitten.</summary>
    Crumb,

    /// <summary>Meat and fat, where they are cut or bitten.</summary>
    Flesh,

    /// <summary>Seeds in their jelly, where fruit is cut or bitten.</summary>
    Seeds,

    /// <summary>The pimpled skin of plucked poultry.</summary>
    Skin,
}

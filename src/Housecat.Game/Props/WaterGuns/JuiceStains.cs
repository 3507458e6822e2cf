using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.WaterGuns;

/// <summary>Stains that take the colour of the juice in a water gun when they appear.</summary>
public sealed class JuiceStains : Component
{
    protected override void OnEnable()
    {
        var loaded = Scene
            .FindAll<WaterGun>()
            .Select(gun => gun.WaterMag)
            .FirstOrDefault(mug => mug is { IsJuice: true });
        if (loaded is not null)
            Require<Renderer>().Material.Colour = loaded.Color;
    }
}

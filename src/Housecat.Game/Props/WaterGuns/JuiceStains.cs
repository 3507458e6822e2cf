using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.WaterGuns;

/// <summary>Stains that appear in the colour of the juice in a water gun: the one in the paw, if any is.</summary>
public sealed class JuiceStains : Component
{
    protected override void OnEnable()
    {
        var loaded = Scene
            .FindAll<WaterGun>()
            .OrderByDescending(gun => gun.isGrabbed)
            .Select(gun => gun.WaterMag)
            .FirstOrDefault(mug => mug is { IsJuice: true });
        if (loaded is not null)
            Require<Renderer>().Material.Colour = loaded.Color;
    }
}

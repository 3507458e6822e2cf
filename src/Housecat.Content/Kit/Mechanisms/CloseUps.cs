using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Props.Computers;

namespace Housecat.Content.Kit;

/// <summary>Lets the player lean over a prop and use it with the pointer.</summary>
internal static class CloseUps
{
    /// <summary>Seconds.</summary>
    private const float GlideTime = 0.6f;

    /// <summary>Gives the prop a close-up from that point, looking along +Z and so many degrees down.</summary>
    public static Prop WithCloseUp(
        this Prop prop,
        CloseUpInteractable closeUp,
        Vector3 from,
        float pitch,
        float fieldOfView
    )
    {
        var viewpoint = prop.Point("Close-up", from, Quaternion.Euler(pitch, 0, 0)).SceneObject;
        closeUp._focusCamera = viewpoint.Add(new Camera { Enabled = false, FieldOfView = fieldOfView });
        closeUp.focusDuration = GlideTime;
        return prop.Outlined().With(closeUp);
    }

    /// <summary>Lets a click of the free pointer press the button.</summary>
    public static Prop Clickable(this Prop button, bool springsBack) =>
        button.With(
            new ButtonMouseDownInteractable { detectMask = LayerMask.Of(GameLayers.Dynamic), autoUnpress = springsBack }
        );
}

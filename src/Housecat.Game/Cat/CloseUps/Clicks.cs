using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.CloseUps;

/// <summary>What the player points at in a close-up.</summary>
internal static class Clicks
{
    /// <summary>What lies under the pointer, if the left button or a finger went down in this frame.</summary>
    public static RaycastHit? Find(Runtime runtime, float range, LayerMask mask) =>
        PressedAt(runtime.Input) is { } pixel
        && runtime.Graphics.MainCamera is { } camera
        && runtime.Physics.Raycast(camera.ScreenPointToRay(pixel), out var hit, range, mask)
            ? hit
            : null;

    private static Vector2? PressedAt(InputSystem input)
    {
        if (input.WasPressed(MouseButton.Left) && !input.IsPointerCaptured)
            return input.MousePosition;
        for (var i = 0; i < input.TouchCount; i++)
            if (input.Touches[i].Phase == TouchPhase.Began)
                return input.Touches[i].Position;
        return null;
    }
}

/*
 * Forwards to the mask's own Contains, as a static call.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

public static class LayerMaskUtils
{
    public static bool Contains(LayerMask mask, int layer) => mask.Contains(layer);
}

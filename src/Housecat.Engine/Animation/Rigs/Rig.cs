using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>
/// Governs the solvers on and under its object: its weight scales theirs, and disabling it stops them all.
/// </summary>
public sealed class Rig : Component
{
    public float Weight { get; set; } = 1;
}

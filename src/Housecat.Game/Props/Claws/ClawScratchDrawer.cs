using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Props.Claws;

/// <summary>The tuning of claws that scar characters.</summary>
public class ClawScratchDrawer : Behaviour
{
    internal LayerMask _drawLayers;
    internal PawStatePoser _pawStatePoser;
    internal WorldspacePainterScratches _worldspacePainter;

    /// <summary>Metres, centred on the claw's tip.</summary>
    [SetByContent]
    internal float _rayDistance = 0.05f;

    /// <summary>Metres a second over the skin: slower does not scratch, and faster scratches no wider.</summary>
    internal float _minVelocity = 0.08f;
    internal float _maxVelocity = 0.5f;

    /// <summary>Metres.</summary>
    internal float _minSize = 0.002f;
    internal float _maxSize = 0.005f;
}

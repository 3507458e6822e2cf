/*
 * Turns each component into a weight from 0 to 1 and passes it to the face under the configured
 * name. BlendshapeAnimator calls Apply on each of its updates, and a shape without a name is
 * ignored.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Anatomy.Faces;

/// <summary>Drives up to six blend shapes from the local position and scale of a transform that clips move.</summary>
public sealed class BlendshapeTarget
{
    internal Transform _target;
    internal bool _inversePosition;
    /// <summary>
    /// Inverted by default, so that an unscaled transform, at 1, leaves its shapes at 0.
    /// </summary>
    internal bool _inverseScale = true;
    internal string? _positionX;
    internal string? _positionY;
    internal string? _positionZ;
    internal string? _scaleX;
    internal string? _scaleY;
    internal string? _scaleZ;

    internal void Apply(BlendshapeAnimator face, float weight)
    {
        var (position, scale) = (_target.LocalPosition, _target.LocalScale);
        Set(_positionX, position.X, _inversePosition);
        Set(_positionY, position.Y, _inversePosition);
        Set(_positionZ, position.Z, _inversePosition);
        Set(_scaleX, scale.X, _inverseScale);
        Set(_scaleY, scale.Y, _inverseScale);
        Set(_scaleZ, scale.Z, _inverseScale);

        void Set(string? shape, float component, bool isInverse)
        {
            // The sign is dropped and anything beyond 1 is cut off. A component of -0.3 gives 0.3,
            // or 0.7 when inverted; at weight 0.5 the latter sets 0.35.
            var value = MathF.Min(MathF.Abs(component), 1);
            face.SetBlendShape(shape, (isInverse ? 1 - value : value) * weight);
        }
    }
}

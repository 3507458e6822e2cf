/*
 * Returns the mower to its default pose, after letting go of the cat and switching two lists of
 * objects on and off.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Props.Mowers;

/// <summary>Takes the cat off the mower and parks that in its usual place.</summary>
public sealed class LawnmowerResetter : Component
{
    internal Transform _lawnmowerTransform;
    internal Transform _defaultLocation;
    internal SceneObject[] _objectToActivate = [];
    internal SceneObject[] _objectToDeactivate = [];

    public void ResetLawnmower()
    {
        // Comes before the move, or a cat still parented to the mower would be carried along; with
        // any other parent it is left alone.
        if (Scene.Find<PlayerTransformManipulator>()?.Transform is { } cat && cat.Parent == _lawnmowerTransform)
            cat.SetParent(null);

        foreach (var thing in _objectToActivate)
            thing.SetActive(true);
        foreach (var thing in _objectToDeactivate)
            thing.SetActive(false);
        _lawnmowerTransform.SetPose(_defaultLocation.Position, _defaultLocation.Rotation);
    }
}

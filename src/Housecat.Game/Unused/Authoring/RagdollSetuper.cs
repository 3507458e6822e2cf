/*
 * Matches the parts below this object by name with a character's and gives them the same world
 * pose, logging an error for each name it can't find and going on.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Lays every part below it on the like-named part of a character.</summary>
public sealed class RagdollSetuper : Component
{
    internal Transform? targetCharacter;

    public void Setup()
    {
        if (targetCharacter is null)
            return;

        // Parents come before their children, which matters because moving a parent carries along
        // children already placed.
        foreach (var part in Descendants.Below(Transform))
        {
            if (targetCharacter.FindRecursive(part.SceneObject.Name) is { } target)
                part.SetPose(target.Position, target.Rotation);
            else
                Log.Error($"{part.SceneObject.Name} not found in {targetCharacter.SceneObject.Name}");
        }

        Log.Info("Success");
    }
}

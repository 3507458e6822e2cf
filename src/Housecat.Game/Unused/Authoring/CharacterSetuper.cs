/*
 * Poses this character like targetCharacter by matching the names of their parts. Setup gathers
 * the parts below both rigs, and Copy then runs twice, once for the rigs and once for the rest, so
 * a rig bone never takes its pose from a like-named part outside the rig.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>
/// Copies the local poses of another character's like-named parts: those of the rig, then the others.
/// </summary>
public sealed class CharacterSetuper : Component
{
    internal Transform? targetCharacter;
    internal string BodyRigName = "Body_Rig";

    public void Setup()
    {
        if (targetCharacter is null)
            return;

        // Below leaves out its root, so the rig object itself is posed in the second pass. Named
        // throws if either character lacks the rig, before anything has moved.
        var ownRig = Descendants.Below(Descendants.Named(Transform, BodyRigName)).ToArray();
        var targetRig = Descendants.Below(Descendants.Named(targetCharacter, BodyRigName)).ToArray();
        Copy(targetRig, ownRig);
        Copy([.. Descendants.Below(targetCharacter).Except(targetRig)], Descendants.Below(Transform).Except(ownRig));
        Log.Info("Success");
    }

    private void Copy(Transform[] targets, IEnumerable<Transform> own)
    {
        foreach (var part in own)
        {
            var name = part.SceneObject.Name;
            // Where several targets share a name, the first in depth-first order is used.
            if (Array.Find(targets, candidate => candidate.SceneObject.Name == name) is not { } target)
            {
                Log.Warning($"{name} is not found in targets.");
                continue;
            }

            Log.Info($"{name} is setting to{target.LocalPosition}");
            part.SetLocalPose(target.LocalPosition, target.LocalRotation);
        }
    }
}

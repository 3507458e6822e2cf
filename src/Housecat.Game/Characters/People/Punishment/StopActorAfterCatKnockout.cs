using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.People.Punishment;

/// <summary>
/// Switches the actor's brain off the moment the cat is hit. His mood stays, as the cat looks him in the face until it
/// is dark, and so does he: what the cat had swung at him comes too late. If he has struck it, he whirls round to it:
/// in a corner the blow may have knocked it to where it would only see his back.
/// </summary>
public sealed class StopActorAfterCatKnockout : Behaviour
{
    /// <summary>Degrees a second.</summary>
    private const float WhirlRate = 720f;

    private CatDeathAnimator _catDeathAnimator;
    private Animator? _whirling;

    public void Construct(CatDeathAnimator catDeathAnimator) => _catDeathAnimator = catDeathAnimator;

    public void StopActor()
    {
        Require<ActorAI>().IsActive = false;
        GetInChildren<ActorFace>()?.TryStopTimer();
        if (GetInChildren<ActorRagdoll>() is not { } ragdoll)
            return;

        ragdoll.IgnoreHits = true;
        if (_catDeathAnimator.CulpritsHead == ragdoll.Rig.Head)
            _whirling = GetInChildren<ActorAnimator>()?.Animator;
    }

    protected override void OnEnable() => _catDeathAnimator.OnCatHitted += StopActor;

    protected override void OnFrame()
    {
        if (_whirling is null || Graphics.MainCamera is not { Transform.Position: var eye })
            return;

        var way = (eye - _whirling.RootPosition).WithY(0f);
        if (way != Vector3.Zero)
            _whirling.RootRotation = Quaternion.RotateTowards(
                _whirling.RootRotation,
                Quaternion.LookRotation(way),
                WhirlRate * Time.DeltaTime
            );
    }

    protected override void OnDisable() => _catDeathAnimator.OnCatHitted -= StopActor;
}

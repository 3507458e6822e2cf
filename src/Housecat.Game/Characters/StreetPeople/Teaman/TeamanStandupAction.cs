using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.People.Recoveries;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.StreetPeople.Teaman;

/// <summary>Lies there without his cup, then takes his seat again and sulks.</summary>
public sealed class TeamanStandupAction : WaitForStandUpAction
{
    /// <summary>The blackboard flag that the fall lowers.</summary>
    internal int _resetState;

    /// <summary>Seconds.</summary>
    internal float _angryFaceDuration = 5f;

    /// <summary>It tips over with him, and is back in its place when he is.</summary>
    internal Rigidbody _stool;

    private (Vector3 Position, Quaternion Rotation) _place;

    protected override void OnActionInitialized() => _place = (_stool.Transform.Position, _stool.Transform.Rotation);

    protected override void OnActionBegin()
    {
        base.OnActionBegin();
        Module<TeacupWeapon>().Hide();
        Blackboard.SetValue(_resetState, false);
        _stool.IsKinematic = false;
    }

    protected override void OnCompleteAction(bool success)
    {
        _stool.Get<SurfaceMarker>()?.ReleaseFromPaws();
        _stool.IsKinematic = true;
        _stool.Transform.SetPose(_place.Position, _place.Rotation);
        (_stool.Position, _stool.Rotation) = _place;
        Feel(Emotions.Angry, _angryFaceDuration);
        Module<TeacupWeapon>().Show();
        Play(TeamanAnimations.SitIdle);
    }
}

using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.People.Glances;

/// <summary>Looks round at the cat that has just hit him, and grumbles, before he goes on.</summary>
public sealed class StartAtSwipe : OutcryAction
{
    /// <summary>The cosine beyond which the cat is behind him, where no head turns.</summary>
    private const float Behind = -0.5f;

    /// <summary>Seconds in which he doesn't greet the cat.</summary>
    private const float SulkTime = 15f;

    /// <summary>Must be due before he greets it again.</summary>
    internal int _greetingTimer;

    private Transform? _interest;

    protected override int Emotion => Emotions.TalkAngry;

    /// <summary>He cried out as he was hit.</summary>
    protected override SoundEvent Cry => default;

    protected override void OnActionBegin()
    {
        _interest = Look.HasTarget ? Look.ActiveLookTransform : null;
        base.OnActionBegin();
        // It is right beside him, where he'd look only out of the corner of his eye.
        Look.IgnoreLookDirection = true;
        Timers.UpdateTimer(_greetingTimer, SulkTime);
    }

    protected override void LookThere()
    {
        var way = CatHead.Position - Body.Position;
        var shoulder = Vector3.Dot(way, Body.Right) < 0f ? -Body.Right : Body.Right;
        if (Ground.Alignment(Body.Forward, way) > Behind)
            Look.SetLookAtTarget(CatHead);
        else
            Look.SetLookAtTarget((Body.Position + shoulder - Body.Forward * 0.5f).WithY(CatHead.Position.Y));
        RestoreIK();
    }

    protected override void OnCompleteAction(bool success)
    {
        Look.IgnoreLookDirection = false;
        base.OnCompleteAction(success);
        if (success && _interest is { SceneObject.IsDestroyed: false } interest)
            Look.SetLookAtTarget(interest);
    }
}

/*
 * Shows or hides its own object as the player enters or leaves a zone of the chosen type. Zone
 * changes go through Show and Hide, which ignore a repeated state and end a running scale tween
 * before they act. They switch at once; the scaled form is for callers that pass false.
 */
using Housecat.Engine.Tweening;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Octopuses;

/// <summary>A speech bubble that shows while the cat is in a zone.</summary>
public sealed class InfoBubble : AreaListener
{
    private const float ScaleTime = 0.3f;

    internal AreaZoneType checkZoneType;

    /// <summary>
    /// Starts true so that the Hide in OnStart gets past its guard and turns the object off.
    /// </summary>
    private bool isShowed = true;
    private Tween? scaleTweener;

    /// <summary>
    /// Hiding turns off its own object, and it must still hear the next entry to show again.
    /// </summary>
    protected override bool ListensWhileDisabled => true;

    public void Show(bool immediate)
    {
        if (isShowed)
            return;
        isShowed = true;
        // A hide that is still shrinking would otherwise finish later and turn the shown object
        // off.
        scaleTweener?.Kill();
        SceneObject.SetActive(true);
        if (immediate)
            Transform.LocalScale = Vector3.One;
        else
            scaleTweener = Transform.TweenScale(1f, ScaleTime);
    }

    public void Hide(bool immediate)
    {
        if (!isShowed)
            return;
        isShowed = false;
        scaleTweener?.Kill();
        if (immediate)
            SceneObject.SetActive(false);
        else
            scaleTweener = Transform.TweenScale(0f, ScaleTime).OnComplete(() => SceneObject.SetActive(false));
    }

    protected override void OnStart() => Hide(immediate: true);

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area.AreaZoneType != checkZoneType || !Carries(agent, SurfaceType.Player))
            return;
        if (entered)
            Show(immediate: true);
        else
            Hide(immediate: true);
    }
}

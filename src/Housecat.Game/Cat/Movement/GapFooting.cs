namespace Housecat.Game.Cat.Movement;

/// <summary>
/// A cat that has come down between two things, with its feet in the gap, can walk and jump out of there.
/// </summary>
internal sealed class GapFooting
{
    // Seconds in the air on one spot until the cat has found a footing, and for which it then has one; metres around
    // that spot.
    private const float HangTime = 0.4f;
    private const float FootingTime = 0.4f;
    private const float Bobbing = 0.06f;

    private Vector3 _hangsAt;
    private float _hangsFor;
    private float _hasFootingFor;

    public bool IsFound => _hasFootingFor > 0f;

    public void Feel(Vector3 place, bool isFlying, float seconds)
    {
        if (!isFlying || Vector3.Distance(place, _hangsAt) >= Bobbing)
            (_hangsFor, _hangsAt) = (0f, place);
        else
            _hangsFor += seconds;
        if (_hangsFor > HangTime)
            _hasFootingFor = FootingTime;
    }

    public void CountDown(float seconds) => _hasFootingFor -= seconds;
}

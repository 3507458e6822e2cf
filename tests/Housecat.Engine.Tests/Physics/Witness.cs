/*
 * Records the physics callbacks of one object so that a test can check them afterwards. Enter,
 * exit and joint-break hooks add a word to Heard in order of arrival, while both stay hooks only
 * raise a shared counter, so a lasting contact does not fill the list.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Tests.Physics;

/// <summary>Writes down the physics hooks that reach its object.</summary>
internal sealed class Witness : Behaviour
{
    public List<string> Heard { get; } = [];

    public List<Collision> Impacts { get; } = [];

    public int Stays { get; private set; }

    public Action? OnImpact { get; init; }

    protected override void OnCollisionEnter(Collision collision)
    {
        Heard.Add("hit");
        Impacts.Add(collision);
        // Comes last, so the action already finds this impact in both lists.
        OnImpact?.Invoke();
    }

    protected override void OnCollisionStay(Collision collision) => Stays++;

    protected override void OnCollisionExit(Collision collision) => Heard.Add("parted");

    protected override void OnTriggerEnter(Collider other) => Heard.Add("in");

    protected override void OnTriggerStay(Collider other) => Stays++;

    protected override void OnTriggerExit(Collider other) => Heard.Add("out");

    protected override void OnJointBreak(float force) => Heard.Add($"broke at {force:0}");
}

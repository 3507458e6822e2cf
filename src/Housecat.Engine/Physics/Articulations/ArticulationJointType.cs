namespace Housecat.Engine.Physics.Articulations;

public enum ArticulationJointType
{
    Fixed,

    /// <summary>Slides along the first of the anchor's axes that is not locked.</summary>
    Prismatic,

    /// <summary>Turns about the anchor's X axis.</summary>
    Revolute,

    /// <summary>Twists about the anchor's X axis and swings about its Y and Z.</summary>
    Spherical,
}

using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Ropes;

public sealed partial class Rope
{
    public record struct SimulationSettings()
    {
        private const float Least = 0.01f;

        public bool enabled = true;
        public float stiffness = 1;

        /// <summary>The share of its speed lost in each substep.</summary>
        public float energyLoss = 0.0025f;
        public float lengthMultiplier = 1;
        public float gravityMultiplier = 1;

        /// <summary>The physics world's, unless set.</summary>
        public Vector3? gravity;
        public int substeps = 4;
        public int solverIterations = 2;

        /// <summary>Segments a metre.</summary>
        public float resolution
        {
            readonly get;
            set => field = MathF.Max(value, Least);
        } = 10;

        /// <summary>Kilograms.</summary>
        public float massPerMeter
        {
            readonly get;
            set => field = MathF.Max(value, Least);
        } = 0.2f;
    }

    public record struct CollisionSettings()
    {
        public bool enabled;
        public bool influenceRigidbodies = true;

        /// <summary>Only every so many particles meet colliders.</summary>
        public int stride = 2;
        public float friction = 0.1f;

        /// <summary>Metres, added to the radius.</summary>
        public float collisionMargin = 0.025f;
        public LayerMask ignoreLayers;
        public bool selfCollision = true;
        public float selfCollisionRadius;
        public Rope[] ropesToCollide = [];
    }
}

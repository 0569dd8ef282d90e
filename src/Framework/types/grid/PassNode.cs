namespace ruvod.vavoz.graph;

/// <summary>What a search knows of a cell.</summary>
sealed class PassNode(int xi, int yi)
{
    public const int FLAG_FIX = 1, FLAG_QUEUE = 2, FLAG_GOAL = 4, FLAG_GOAL_GROUP = 8;

    public readonly int Xi = xi, Yi = yi;

    /// <summary>Of the best way so far: its cost, and that with the least that may still lie before it.</summary>
    public int Cost, Hcost;

    /// <summary>Steps on that way.</summary>
    public int Dist;

    /// <summary>The cell before this one on that way.</summary>
    public PassNode? From;
    public int Flag;

    /// <summary>Was it gone on from?</summary>
    public bool IsFix => (Flag & FLAG_FIX) != 0;
    public bool IsQueue => (Flag & FLAG_QUEUE) != 0;
    public bool IsGoal => (Flag & FLAG_GOAL) != 0;
    public bool IsGoalGroup => (Flag & FLAG_GOAL_GROUP) != 0;

    public void Reset()
    {
        Cost = Hcost = int.MaxValue;
        Dist = Flag = 0;
        From = null;
    }

    public PassNode Clone() => (PassNode)MemberwiseClone();
}

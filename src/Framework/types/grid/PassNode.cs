namespace ruvod.vavoz.graph;

/// <summary>What a search knows of a cell.</summary>
sealed class PassNode(int xi, int yi)
{
    public readonly int Xi = xi, Yi = yi;

    /// <summary>Of the best way so far: its cost, and that with the least that may still lie before it.</summary>
    public int Cost, Hcost;

    /// <summary>The cell before this one on that way.</summary>
    public PassNode? From;
    public bool IsQueue, IsGoal;

    public void Reset()
    {
        Cost = Hcost = int.MaxValue;
        From = null;
        IsQueue = IsGoal = false;
    }
}

namespace ruvod.vavoz.graph;

/// <summary>
/// Finds a cheap way over a grid of costs, from cell to neighbouring cell. Of equally long ways it takes one with few turns.
/// </summary>
public sealed class PassFinder
{
    const int ONE_STEP_COST = 10;

    /// <summary>What to enter each cell costs, by row and column; below 0 nobody enters.</summary>
    int[][]? graph_;

    /// <summary>Kept from one search to the next, for a large grid has many.</summary>
    PassNode[][] route_ = [];

    /// <summary>Nodes to go on from, the cheapest first.</summary>
    readonly List<PassNode> routeQueue_ = [];

    public void Init(int[][] map) => graph_ = map;

    public Location[]? Search(int xi1, int yi1, int xi2, int yi2, int priorityDir) =>
        Search(new Location(xi1, yi1, 0), new Location(xi2, yi2, 0), priorityDir);

    public Location[]? Search(Location start, Location goal, int priorityDir) => Search(start, [goal], priorityDir);
    public Location[]? Search(int xi, int yi, Rect goal, int priorityDir) => Search(new Location(xi, yi, 0), goal, priorityDir);

    public Location[]? Search(Location start, Rect goal, int priorityDir)
    {
        var goals = new List<Location>();
        for (int y = goal.Y; y < goal.Bottom; y++)
            for (int x = goal.X; x < goal.Right; x++) goals.Add(new(x, y, 0));
        return Search(start, goals, priorityDir);
    }

    /// <summary>The cells from the start to the nearest goal, both included; null when none can be reached.</summary>
    /// <param name="priorityDir">The direction of <see cref="Dir"/> in which to set out if that costs no more, or −1.</param>
    public Location[]? Search(Location start, List<Location> goals, int priorityDir)
    {
        var graph = graph_ ?? throw new InvalidOperationException("グラフが設定されていません");
        Reset(graph);
        foreach (var goal in goals) NodeAt(graph, goal).Flag |= PassNode.FLAG_GOAL;
        var first = NodeAt(graph, start);
        first.Cost = first.Hcost = 0;
        routeQueue_.Clear();
        routeQueue_.Add(first);

        while (routeQueue_.Count > 0)
        {
            var node = routeQueue_[0];
            routeQueue_.RemoveAt(0);
            node.Flag = node.Flag & ~PassNode.FLAG_QUEUE | PassNode.FLAG_FIX;
            if (node.IsGoal) return Way(node);
            Expand(graph, node, goals, priorityDir);
        }
        return null;
    }

    void Reset(int[][] graph)
    {
        int width = graph.Length == 0 ? 0 : graph[0].Length;
        if (route_.Length < graph.Length || graph.Length > 0 && route_[0].Length < width)
            route_ = [.. graph.Select((_, y) => Enumerable.Range(0, width).Select(x => new PassNode(x, y)).ToArray())];
        for (int y = 0; y < graph.Length; y++)
            for (int x = 0; x < width; x++) route_[y][x].Reset();
    }

    /// <summary>A cell outside the grid is an error, though there may be nodes from a larger one.</summary>
    PassNode NodeAt(int[][] graph, Location cell)
    {
        _ = graph[cell.Yi][cell.Xi];
        return route_[cell.Yi][cell.Xi];
    }

    void Expand(int[][] graph, PassNode node, List<Location> goals, int priorityDir)
    {
        for (int d = 0; d < Dir.END; d++)
        {
            int dx = Dir.CELL_OFFSET[d][0], dy = Dir.CELL_OFFSET[d][1], x = node.Xi + dx, y = node.Yi + dy;
            if (x < 0 || x >= graph[0].Length || y < 0 || y >= graph.Length || graph[y][x] < 0) continue;

            int turn = 0;
            if (node.From is { } from) turn = node.Xi - from.Xi == dx && node.Yi - from.Yi == dy ? 0 : 1;
            else if (priorityDir != -1 && d != priorityDir) turn = (d - priorityDir) % 2 == 0 ? 2 : 1;

            int cost = node.Cost + ONE_STEP_COST * (ONE_STEP_COST * graph[y][x] + turn);
            int hcost = cost + ONE_STEP_COST * Distance(x, y, goals);
            var next = route_[y][x];
            if (hcost > next.Hcost) continue;
            (next.From, next.Cost, next.Hcost, next.Dist) = (node, cost, hcost, node.Dist + 1);
            Enqueue(next);
        }
    }

    static int Distance(int x, int y, List<Location> goals)
    {
        int least = int.MaxValue;
        foreach (var goal in goals) least = Math.Min(least, Math.Abs(x - goal.Xi) + Math.Abs(y - goal.Yi));
        return least;
    }

    /// <summary>Among equals a newcomer comes last, and one that waited already comes first.</summary>
    void Enqueue(PassNode node)
    {
        int place = node.IsQueue ? routeQueue_.IndexOf(node) : routeQueue_.Count;
        if (node.IsQueue) routeQueue_.RemoveAt(place);
        while (place > 0 && (routeQueue_[place - 1].Hcost > node.Hcost || node.IsQueue && routeQueue_[place - 1].Hcost == node.Hcost)) place--;
        routeQueue_.Insert(place, node);
        node.Flag |= PassNode.FLAG_QUEUE;
    }

    static Location[] Way(PassNode goal)
    {
        var way = new List<Location>();
        for (var node = goal; node != null; node = node.From) way.Add(new(node.Xi, node.Yi, 0));
        way.Reverse();
        return [.. way];
    }
}

namespace system.form;

// Nothing calls these.
public partial class FriendForm
{
    public int[] DrawCommand(Graphics g, string text, int x, int y, bool active, bool cursor) => DrawCommand(g, text, x, y, 0, active, cursor);
    public int[] DrawCommand(Graphics g, string text, int x, int y, int width, int anchor, bool active, bool cursor) =>
        apdat_.DrawCommand(g, text, x, y, width, anchor, active, cursor, this, loopCounter_);
}

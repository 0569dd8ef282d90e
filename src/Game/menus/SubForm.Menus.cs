namespace form;

// The main menu, its submenus, and the menu of a saved game.
public partial class SubForm
{
    static void AddMenuPages()
    {
    }
}

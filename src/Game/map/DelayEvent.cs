namespace game_lumo;

public partial class DelayEvent;

namespace ruvod.vavoz.system.appli;

public record struct GameAppli(int Pid, string? Language, string? Name, string? AndPkg, int AndPrice, int AndDate, string? IOSPkg, string? IOSId, int IOSPrice, int IOSDate);

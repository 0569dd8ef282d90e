namespace ruvod.vavoz.type;

public enum Alignment { None, Left, Top, Right, Bottom }

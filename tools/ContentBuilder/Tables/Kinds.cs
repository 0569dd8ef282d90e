namespace Brenquist.ContentBuilder.Tables;

// Words of the tables; their order is the number that the program reads.

public enum Kind { Food, Daily, Electric, Beauty, Leisure, Equipment, Other }

public enum ShopClass { Fitting, Shop, Single }

public enum Building { Shop, Corridor, Stairs, Escalator, Elevator, Entrance, Station, Bus, Heliport }

/// <summary>What a guest does there.</summary>
public enum Use { Till, Shelves, Dines, Toilet, Rests, Plays, Care, Admires }

[Flags]
public enum ShopMarks { Known = 1, Line = 2, Station = 4, Heliport = 8, Bus = 16, AboveGround = 32, Basement = 64 }

public enum Season { Any = -1, Spring, Summer, Autumn, Winter }

public enum District { Homes, Own, Offices, Park }

/// <summary>What somebody brings who becomes a regular.</summary>
public enum Gift { None, Shop, Friend, Hearts, Popularity, Clerk, Money }

[Flags]
public enum PersonMarks { Known = 1, Regular = 2 }

public enum Effect { None, Building, Shelter, Slump, Model, Store }

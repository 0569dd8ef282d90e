namespace ruvod.vavoz.util;

public enum PermissionType { Storage }

/*
 * Derives directly from Exception, so handlers for IOException don't catch it.
 */
namespace ruvod.vavoz.util;

public class JarFormatException : Exception;

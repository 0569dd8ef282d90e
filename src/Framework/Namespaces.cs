// Each namespace exists from the start, so that the global usings hold while its types are being written.
#pragma warning disable IDE0161
namespace java.lang { static class Exists; }
namespace java.util { static class Exists; }
namespace java.io { static class Exists; }
namespace java.net { static class Exists; }
namespace java.native { static class Exists; }
namespace ruvod.common.cfg { static class Exists; }
namespace ruvod.vavoz.type { static class Exists; }
namespace ruvod.vavoz.math { static class Exists; }
namespace ruvod.vavoz.io { static class Exists; }
namespace ruvod.vavoz.util { static class Exists; }
namespace ruvod.vavoz.ui { static class Exists; }
namespace ruvod.vavoz.surface { static class Exists; }
namespace ruvod.vavoz.graphics { static class Exists; }
namespace ruvod.vavoz.plugin { static class Exists; }
namespace ruvod.vavoz.form { static class Exists; }
namespace ruvod.vavoz.system { static class Exists; }

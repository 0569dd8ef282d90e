// Each namespace exists from the start, so that the global usings hold while its types are being written.
#pragma warning disable IDE0161
namespace cfg { static class Exists; }
namespace form { static class Exists; }
namespace game_lumo { static class Exists; }
namespace data_lumo { static class Exists; }
namespace surface { static class Exists; }
namespace panel { static class Exists; }
namespace ext.util { static class Exists; }

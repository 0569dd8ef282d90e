namespace game_lumo;

// The person's record in a saved game, in this order, big-endian.
public partial class Human_K
{
    public void Serialize(OutputStream os)
    {
        WriteShorts(os, flg_exist, id);
        StreamUtil.WriteInt(os, frame);
        AppData.SerializeScripts(os, script_);
        StreamUtil.WriteShort(os, route_data.Size());
        foreach (int[] point in route_data) WriteShorts(os, point[0], point[1], point[2]);
        foreach (Vector3D vector in Vectors)
        {
            StreamUtil.WriteFloat(os, vector.x);
            StreamUtil.WriteFloat(os, vector.y);
            StreamUtil.WriteFloat(os, vector.z);
        }
        StreamUtil.WriteInt(os, flg_anime);
        StreamUtil.WriteShort(os, cnt_anime);
        StreamUtil.WriteInt(os, flg_move);
        WriteShorts(os, seb_id, img_id, floor_number, address[0], address[1], goal_address[0], goal_address[1], goal_tenantId,
            wait_elevatorOut, item_bag, mpoint_index, entrance_direct, c_data_id, clerk_id, clerk_afterActBonus, inTenant_buyNum);
        WriteShorts(os, inTenant_buyList);
        WriteShorts(os, inTenant_buyIndex, hashigo_cnt, hashigo_useCommonFlor);
        jamp_obj.Serialize(os);
    }

    public void Deserialize(InputStream stream)
    {
        flg_exist = StreamUtil.ReadShort(stream);
        id = StreamUtil.ReadShort(stream);
        frame = StreamUtil.ReadInt(stream);
        script_ = AppData.DeserializeScripts(stream);
        int points = StreamUtil.ReadShort(stream);
        route_data.RemoveAllElements();
        for (int i = 0; i < points; i++) route_data.AddElement([StreamUtil.ReadShort(stream), StreamUtil.ReadShort(stream), StreamUtil.ReadShort(stream)]);
        foreach (Vector3D vector in Vectors) vector.Set(StreamUtil.ReadFloat(stream), StreamUtil.ReadFloat(stream), StreamUtil.ReadFloat(stream));
        flg_anime = StreamUtil.ReadInt(stream);
        cnt_anime = StreamUtil.ReadShort(stream);
        flg_move = StreamUtil.ReadInt(stream);
        seb_id = StreamUtil.ReadShort(stream);
        img_id = StreamUtil.ReadShort(stream);
        floor_number = StreamUtil.ReadShort(stream);
        ReadShorts(stream, address);
        ReadShorts(stream, goal_address);
        goal_tenantId = StreamUtil.ReadShort(stream);
        wait_elevatorOut = StreamUtil.ReadShort(stream);
        item_bag = StreamUtil.ReadShort(stream);
        mpoint_index = StreamUtil.ReadShort(stream);
        entrance_direct = StreamUtil.ReadShort(stream);
        c_data_id = StreamUtil.ReadShort(stream);
        clerk_id = StreamUtil.ReadShort(stream);
        clerk_afterActBonus = StreamUtil.ReadShort(stream);
        inTenant_buyNum = StreamUtil.ReadShort(stream);
        ReadShorts(stream, inTenant_buyList);
        inTenant_buyIndex = StreamUtil.ReadShort(stream);
        hashigo_cnt = StreamUtil.ReadShort(stream);
        hashigo_useCommonFlor = StreamUtil.ReadShort(stream);
        jamp_obj.Deserialize(stream);
        c_data = apdat_.customer[c_data_id];
    }

    Vector3D[] Vectors => [pos, old_pos, g_pos, screen_pos, v, a, elevatorOut_pos];

    static void WriteShorts(OutputStream os, params int[] values)
    {
        foreach (int value in values) StreamUtil.WriteShort(os, value);
    }

    static void ReadShorts(InputStream stream, int[] values)
    {
        for (int i = 0; i < values.Length; i++) values[i] = StreamUtil.ReadShort(stream);
    }
}
